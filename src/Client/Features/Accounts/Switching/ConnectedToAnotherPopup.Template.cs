/*
 * Builds the object tree of the popup and hands its labels, buttons and picture to the component,
 * whose render methods in the other half of the class fill them. The controls are made first, as
 * locals, because each is used twice: as a reference in the component and as a place in the tree.
 * Build leaves the header, the messages and the account card without content, so
 * RenderRedirectAction or RenderChooseAction has to follow.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.ConnectedToAnotherPopup>("Settings/AccountAccessPopups/AccountActionPopup")]

namespace Quorzel.Shared.UI.Auth.Accounts;

sealed partial class ConnectedToAnotherPopup : ITemplate
{
    /// <summary>
    /// PictureSize is used for both sides of the picture, and LevelWidth is the least width of the
    /// number at either end of the bar.
    /// </summary>
    const float PictureSize = 152,
        LevelWidth = 64;

    public static SceneObject Build()
    {
        var picture = new PlayerPicture(PictureSize)
        {
            Components =
            {
                new LayoutElement
                {
                    // Repeats the size given to the constructor, so that the layout asks for the
                    // same 152 by 152 square that the picture is made for.
                    PreferredWidth = PictureSize,
                    PreferredHeight = PictureSize,
                    LayoutPriority = 2,
                },
            },
        };
        var (login, progress) = (
            Theme.Title1.Label(Theme.Ivory, alignment: TextAlignment.MiddleLeft),
            Theme.Caption1.Label(Theme.Mist, alignment: TextAlignment.MiddleRight)
        );
        var (level, next, bar) = (
            Theme.Title3.Label(Theme.BrassLight),
            Theme.Title3.Label(Theme.BrassLight),
            new ProgressBar("Experience")
        );
        // These carry terms, not looks. Each is placed below on the same object as a label, and
        // RenderRedirectAction relies on that when it looks up the label beside the confirmation
        // to colour it.
        var (header, message, confirmation) = (new LocalizedText(), new LocalizedText(), new LocalizedText());
        var (confirm, other) = (new DesignButton("Confirm"), new DesignButton("Other") { Style = ButtonStyle.Outline });
        return new PopupPanel("AccountActionPopup", "swap")
        {
            Components =
            {
                new ConnectedToAnotherPopup
                {
                    // The members are required, so a control left out here does not compile. The
                    // bar is handed over as the image of its fill, because Show sets the fill
                    // amount directly; the fill must therefore exist as soon as the bar is
                    // constructed.
                    header = header,
                    connectedMessage = message,
                    confirmation = confirmation,
                    avatar = picture.Component,
                    loginText = login,
                    progressText = progress,
                    currentLevel = level,
                    nextLevel = next,
                    progressBar = bar.Component.fill!.Get<Image>()!,
                    confirmButton = confirm.Component,
                    otherButton = other.Component,
                },
            },
            Children =
            {
                new("Header") { Components = { Theme.Headline1.Label(Theme.BrassLight), header } },
                new("Connected") { Components = { Theme.Body1.Label(Theme.Ivory), message } },
                new Row("Account", Theme.Space.Inside)
                {
                    Padding = new(Theme.Space.Inside),
                    Components =
                    {
                        new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel },
                    },
                    Children =
                    {
                        picture,
                        new Column("Lines", Theme.Space.BetweenTargets)
                        {
                            ExpandsWidth = true,
                            Grows = true,
                            Children =
                            {
                                new Row("Name", Theme.Space.BetweenTargets)
                                {
                                    // Only the login grows: it takes the width that the progress
                                    // text leaves, which keeps that text at the right end of the
                                    // row.
                                    Children =
                                    {
                                        new Words("Login", login, atStart: true) { Grows = true },
                                        new("Progress") { Components = { progress } },
                                    },
                                },
                                new Row("Level", Theme.Space.BetweenTargets)
                                {
                                    Children = { Number("Current", level), bar, Number("Next", next) },
                                },
                            },
                        },
                    },
                },
                new("Confirmation") { Components = { Theme.Body1.Label(Theme.Ivory), confirmation } },
                confirm,
                other,
            },
        };
    }

    /// <summary>
    /// The least width holds the bar in place when the numbers change: "9" and "10" both get at
    /// least 64, and so does the empty text that Show sets when there is no next level.
    /// </summary>
    static SceneObject Number(string name, Label label) =>
        new(name)
        {
            Components =
            {
                label,
                new LayoutElement { MinWidth = LevelWidth },
            },
        };
}
