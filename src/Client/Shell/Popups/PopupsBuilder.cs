/*
 * Turns the description of a popup into scene objects. GetTemplate picks the template, and
 * BuildPopup needs one that was found. It makes the background first, creates the content on it,
 * binds the ways to close, starts the opening animation and fills the view if the content has a
 * UIGenericPopup. Closing itself is left to the function the caller passes in; nothing here
 * destroys a popup.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.DesignSystem.Popups;
using SkiaSharp;

namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Makes the objects of a popup: a background over the whole screen with the content on it.</summary>
static class PopupsBuilder
{
    /// <summary>None when a path of the popup names no template.</summary>
    public static Template? GetTemplate(BasePopup popup)
    {
        // Checked before anything is built: Fill would merely skip missing content, and the popup
        // would open without it.
        if (!popup.IsCustom() && popup.ContentTemplatePath is { Length: > 0 } content && !Resources.HasTemplate(content))
            return null;
        if (!popup.IsCustom())
            return Resources.Load<Template>(
                popup.Style switch
                {
                    PopupStyle.InGamePopup => "UIPopups/InGamePopup",
                    PopupStyle.ItemDetailsPopup => "UIPopups/UIItemDetailsPopup",
                    _ => "UIPopups/UIGenericPopup",
                }
            );
        // A custom popup without a path brings its template as an object.
        if (string.IsNullOrEmpty(popup.TemplatePath))
            return popup.Template.OrNull();
        // Links and the server name popups, too. Whatever they say, a screen is none.
        return popup.TemplatePath.StartsWith("Scenes/", StringComparison.Ordinal) ? null : Resources.Load<Template>(popup.TemplatePath);
    }

    /// <param name="close">False for a press that does not count.</param>
    public static void BuildPopup(BasePopup popup, Template template, Transform parent, Func<bool> close)
    {
        var background = CreateBackground(popup, close);
        background.SetParent(parent.Object, keepWorldPose: false);
        // Set before the content exists, and so before OnBuild.
        popup.SceneObject = background;
        var content = template.Create(background);
        OverlayParts.KeepTaps(content);
        // The buttons have no use for the answer of close; only the background looks at it.
        SetClose(content, popup, () => close());
        PopupsAnimator.AnimateOpen(content, popup.OpenAnimation);
        // Content without this view is left as its template made it, and UIPopup is not set.
        if (content.GetInChildren<UIGenericPopup>() is { } view)
        {
            popup.UIPopup = view;
            Fill(view, popup);
        }
        // Comes last, so that it finds SceneObject set and the view filled.
        popup.OnBuild();
    }

    static SceneObject CreateBackground(BasePopup popup, Func<bool> close)
    {
        // Blurs only a popup without a parent of its own; with one, BlurBackground has no effect.
        var background = popup is { BlurBackground: true, ParentTransform: null } ? Blurred() : new SceneObject();
        background.Name = popup.ID;
        background.Add(new HintTurn.Pause());
        background.Layer = SceneObject.InterfaceLayer;
        background.Transform.Fill();
        var image = background.Get<Graphic>();
        // A background that closes needs a graphic to receive taps, even an invisible one: alpha 0
        // with CloseBackground still gets an Image, alpha 0 without it gets none. One that already
        // has a graphic, as a blurred one may, keeps that.
        if (image is null && (popup.BackgroundColor.Alpha > 0 || popup.CloseBackground))
            image = background.Add(new Image { Color = popup.BackgroundColor });
        // Without the button below, a tap beside the content closes nothing.
        if (!popup.CloseBackground)
            return background;
        background
            .Add(new Button { Tints = Tints.None })
            .Clicked.AddListener(() =>
            {
                // Also where the content then keeps the popup open.
                if (close() && image is Image plain)
                    plain.Color = SKColors.Transparent;
            });
        return background;
    }

    static SceneObject Blurred()
    {
        var background = Resources.Load<Template>("PopupsUtilities/BlurEffect")!.Build();
        // A failed capture costs only the blur: it is logged, and the popup opens all the same.
        try
        {
            background.GetInChildren<ScreenBlur>()?.Capture();
        }
        catch (Exception exception)
        {
            Log.Warning($"Capture failed {exception}");
        }
        return background;
    }

    /// <summary>
    /// Binds one button at most. CustomCloseButton goes first, and popup.CloseButton then has no
    /// say.
    /// </summary>
    static void SetClose(SceneObject content, BasePopup popup, Action close)
    {
        // A custom one decides for itself whether it is seen.
        if (content.FindDeepChild("CustomCloseButton") is { } custom)
            OverlayParts.BindClose(custom, close);
        else if (OverlayParts.FindCloseButton(content) is { } button)
        {
            // A hidden button is bound as well, so it works if it is activated later.
            button.SetActive(popup.CloseButton);
            OverlayParts.BindClose(button, close);
        }
    }

    static void Fill(UIGenericPopup view, BasePopup popup)
    {
        view.SetHeaderText(popup.Header);
        view.SetTitleText(popup.Title);
        view.SetBodyText(popup.Message);
        view.SetHeaderImage(popup.Image);
        view.SetNotesText(popup.Notes, popup.NotesColor);
        // The first button is the primary and the second the secondary; further ones are not used.
        // A missing list or an empty place leaves that button as it is. Destroys puts red in place
        // of the primary's own style.
        if (popup.Buttons is [{ } primary, ..])
            view.ConfigurePrimaryButton(
                popup.Destroys ? new() { buttonStyle = ButtonStyle.Red } : primary.Style,
                primary.Title,
                new ClickBindingOptions(primary.Callback)
            );
        // Matched apart from the first, so it is set even where the first place is empty.
        if (popup.Buttons is [_, { } secondary, ..])
            view.ConfigureSecondaryButton(secondary.Style, secondary.Title, new ClickBindingOptions(secondary.Callback));
        if (!string.IsNullOrEmpty(popup.ContentTemplatePath) && Resources.Load<Template>(popup.ContentTemplatePath) is { } custom)
            view.InstantiateCustomContent(custom, popup.EnableContentTemplateBackground);
    }
}
