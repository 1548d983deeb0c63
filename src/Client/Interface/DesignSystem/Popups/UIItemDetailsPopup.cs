/*
 * Builds an item popup on the generic popup panel and adds two slots that start hidden: a picture
 * at the top edge and a column for details. Build lays out the tree and ties the parts to the
 * view. Callers then fill the slots with a sprite, a ready object or a template, and these methods
 * switch on the parts they need. The picture takes no part in the layout, so the header image
 * methods also call SetHeaderHeight, which makes room for it with padding.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.Shared.UI.DesignSystem.Popups.UIItemDetailsPopup>("UIPopups/UIItemDetailsPopup")]

namespace Quorzel.Shared.UI.DesignSystem.Popups;

/// <summary>The view of a single item: a picture at the top, and the rest below it.</summary>
public sealed class UIItemDetailsPopup : UIGenericPopup, ITemplate
{
    const float PictureSize = 360;

    public SceneObject? itemDetailsSection;

    public static new SceneObject Build()
    {
        var picture = new Image { KeepsProportions = true, TakesRays = false };
        var view = new UIItemDetailsPopup
        {
            itemDetailsSection = new Column("ItemDetailsSection") { Object = { ActiveSelf = false }, ExpandsWidth = true },
        };
        var panel = Lay(view, new PopupPanel("UIItemDetailsPopup", icon: null));
        view.headerImage = picture;
        // The picture hangs from the middle of the panel's top edge and ignores the layout, so by
        // itself it would lie over the other children.
        panel.Children.Add(
            new SceneObject("HeaderImage")
            {
                ActiveSelf = false,
                Transform =
                {
                    AnchorMin = new(0.5f, 1),
                    AnchorMax = new(0.5f, 1),
                    Pivot = new(0.5f, 1),
                    Size = new(PictureSize),
                },
                Components =
                {
                    picture,
                    new LayoutElement { IgnoresLayout = true },
                },
            }
        );
        view.itemDetailsSection.SetParent(panel, keepWorldPose: false);
        // The index counts among the panel's children, so the parent has to be set first. Taking
        // the body's index puts the details just before the body.
        view.itemDetailsSection.SiblingIndex = view.bodySection!.SiblingIndex;
        return panel;
    }

    /// <summary>
    /// Switches the header on even for a null text, and so brings it back after
    /// InstantiateCustomHeaderTemplate has hidden it.
    /// </summary>
    public override void SetHeaderText(string? text)
    {
        base.SetHeaderText(text);
        header!.Object.SetActive(true);
    }

    public override void SetHeaderImage(Sprite? sprite)
    {
        base.SetHeaderImage(sprite);
        SetHeaderHeight();
    }

    /// <summary>Keeps the panel's upper part free for the picture.</summary>
    public void SetHeaderHeight()
    {
        // The cast drops fractions, and a height of 0 leaves the padding alone: a picture 360 high
        // gives a top padding of 360. Without a vertical group on the popup's object nothing
        // happens.
        if (Object.Get<VerticalGroup>() is { } group && (int)headerImage!.Transform.Size.Y is not 0 and var height)
            group.Padding = group.Padding with { Top = height };
    }

    /// <summary>Puts an object in the place of the picture.</summary>
    public void SetHeaderTemplate(SceneObject item)
    {
        ShowHeaderImage();
        item.SetParent(headerImage!.Object, keepWorldPose: false);
        SetHeaderHeight();
        // The item is already under its new parent here, because anchors and offsets are relative
        // to the parent. Scale and rotation are reset so that nothing from its former place
        // carries over.
        var place = item.Transform;
        place.AnchorMin = place.AnchorMax = new(0.5f, 0);
        place.OffsetMin = place.OffsetMax = default;
        place.Pivot = headerImage.Transform.Pivot;
        place.LocalScale = System.Numerics.Vector3.One;
        place.LocalRotation = System.Numerics.Quaternion.Identity;
    }

    public SceneObject InstantiateCustomHeaderImage(Template template)
    {
        ShowHeaderImage();
        SetHeaderHeight();
        return template.Create(headerSection);
    }

    /// <summary>
    /// Replaces the usual header: the title is hidden, while its section is switched on to hold the
    /// new object.
    /// </summary>
    public SceneObject InstantiateCustomHeaderTemplate(Template template)
    {
        header!.Object.SetActive(false);
        headerSection!.SetActive(true);
        SetHeaderHeight();
        return template.Create(headerSection);
    }

    public SceneObject InstantiateItemDetails(Template template)
    {
        itemDetailsSection!.SetActive(true);
        return template.Create(itemDetailsSection);
    }

    /// <summary>
    /// Disables the image component but activates its object, so the object can hold a child or
    /// keep its place without drawing a sprite of its own.
    /// </summary>
    void ShowHeaderImage()
    {
        headerImage!.Enabled = false;
        headerImage.Object.SetActive(true);
    }
}
