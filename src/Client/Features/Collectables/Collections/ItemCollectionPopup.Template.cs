/*
 * Builds the object tree of the collection popup and hands its parts to the fields that the
 * rendering half of the class writes to. The public Build makes a plain popup, while the protected
 * one takes an instance that the caller has made, so a derived popup can stand on the same tree.
 * Content starts inactive with the skeleton in its place, until RenderSkeleton swaps the two.
 * Screen then puts the panel and the bar of balances under one root, which carries the popup
 * component itself.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.Collectables.ItemCollectionPopup>("Prefabs/Popups/Collectables/ItemCollectionPopup")]

namespace Quorzel.Collectables;

partial class ItemCollectionPopup : ITemplate
{
    /// <summary>
    /// RoomForCards is the popup's width less the inner margin on both sides; RequiredCards gets it
    /// as its width and cannot measure the panel for itself while the tree is still being built.
    /// </summary>
    const float BarTop = 24,
        RoomForCards = Theme.PopupWidth - 2 * Theme.Space.InsideWide;

    protected Label itemName = null!,
        itemLevel = null!,
        numberOfCollectablesText = null!;
    protected ItemStage stage = null!;
    protected ItemCollectionLevelView levelView = null!;
    protected CollectableCuePerks cuePerks = null!;
    protected RequiredCards requiredCards = null!;
    protected ActionsSection actions = null!;
    protected SceneObject content = null!,
        skeleton = null!,
        closeButton = null!;
    /// <summary>
    /// Sits on the panel and not on the root, so the balances stay visible while Consume fades the
    /// panel out.
    /// </summary>
    TransparencyGroup fade = null!;

    public static SceneObject Build() => Build(new ItemCollectionPopup());

    /// <summary>
    /// The fields are filled before the tree is put together, because the tree takes the very
    /// instances that they hold. A part created anew inside the tree would show on screen but never
    /// hear from the popup.
    /// </summary>
    protected static SceneObject Build(ItemCollectionPopup popup)
    {
        popup.itemName = Theme.Headline1.Label(Theme.BrassLight);
        popup.itemLevel = Theme.Title2.Label(Theme.BrassLight);
        popup.numberOfCollectablesText = Theme.Title2.Label(Theme.Ivory);
        popup.stage = new(UprightCanvas.Between(400, 620));
        popup.levelView = new();
        popup.cuePerks = new();
        popup.requiredCards = new(UprightCanvas.Between(180, 220), RoomForCards);
        popup.actions = new();
        popup.fade = new();
        // Inactive until the first item has come. RenderAgain reads this same flag to tell whether
        // there is anything on display to refresh.
        popup.content = new Column("Content", UprightCanvas.Between(20, 32))
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Children =
            {
                popup.stage,
                popup.levelView,
                new Row("Line", alignment: Alignment.MiddleCenter)
                {
                    Children =
                    {
                        new SceneObject("Level") { Components = { popup.itemLevel } },
                        new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                        new SceneObject("Cards") { Components = { popup.numberOfCollectablesText } },
                    },
                },
                popup.cuePerks,
                popup.requiredCards,
                popup.actions,
            },
        };
        // Takes the same bounds as the stage above, so that the largest block keeps its height
        // when the content replaces the skeleton.
        popup.skeleton = new ItemCollectionSkeleton(UprightCanvas.Between(400, 620));
        var panel = new PopupPanel("Panel", "packs")
        {
            Components = { popup.fade },
            Children =
            {
                new SceneObject("Header")
                {
                    Components =
                    {
                        popup.itemName,
                        new LayoutElement { MinHeight = 70 },
                    },
                },
                popup.skeleton,
                popup.content,
            },
        };
        // With anchors and pivot all at the top centre, the offset below runs from the screen's
        // top edge to the panel's top edge, and a taller content grows downwards without moving
        // the header.
        panel.Transform.AnchorMin = panel.Transform.AnchorMax = panel.Transform.Pivot = new(0.5f, 1);
        panel.Transform.AnchoredPosition = new(0, -UprightCanvas.Between(250, 420));
        // Relies on the close button being the first child of the panel's corner; whatever is put
        // before it there would be taken for it.
        popup.closeButton = panel.Corner.Children[0];
        return Screen(popup, panel);
    }

    /// <summary>The balances stand above the panel, which comes from below.</summary>
    protected static SceneObject Screen(Component popup, PopupPanel panel)
    {
        var bar = new CollectablesInfoBar();
        bar.Transform.AnchorMin = bar.Transform.AnchorMax = bar.Transform.Pivot = new(0.5f, 1);
        bar.Transform.Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, CollectablesInfoBar.Height);
        bar.Transform.AnchoredPosition = new(0, -BarTop);
        var screen = new SceneObject("ItemCollection") { Components = { popup }, Children = { panel, bar } };
        screen.Transform.Fill();
        return screen;
    }
}

/// <summary>Holds the place of a collection that is still to come.</summary>
sealed class ItemCollectionSkeleton : KitObject
{
    /// <summary>
    /// Each shape's radius is half its height, capped at the panel's: the line that is 22 high gets
    /// at most 11, which rounds its ends fully, while the tall blocks stop at the cap.
    /// </summary>
    public ItemCollectionSkeleton(float height)
        : base("Skeleton")
    {
        Components.Add(new VerticalGroup { Spacing = Theme.Space.BetweenBlocks, ExpandsWidth = true });
        foreach (var part in (float[])[height, 22, 250, Theme.ButtonHeight.Large])
            Children.Add(
                new("Shape")
                {
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Reef,
                            Radius = Math.Min(part / 2, Theme.Radius.Panel),
                            TakesRays = false,
                        },
                        new SkeletonLoading(),
                        new LayoutElement { Height = part },
                    },
                }
            );
    }
}
