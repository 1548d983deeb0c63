/*
 * Builds a banner with an emote and two lines of text, and shows it only while the account is not
 * verified. The component sits on an outer column and switches the banner inside it, so its own
 * object stays active when the banner goes. Each call from the settings store reads the verified
 * state and the emote's name afresh.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Tells guests, among the settings, what a verified account is good for.</summary>
sealed class VerificationSettingsUI : Component
{
    const float EmoteSize = 152;

    public required EmotePicture emoteSection { get; init; }

    public static SceneObject Build()
    {
        var emote = new EmotePicture(EmoteSize);
        // The image is there to be pressed, not seen: it gives the button an area over the emote
        // without covering the picture. A press plays the emote again.
        emote.Components.Add(new Image { Color = SKColors.Transparent });
        emote.Components.Add(new Button { Tints = Tints.None, Clicked = { emote.Component.Play } });
        var banner = new Row("Banner", Theme.Space.BetweenBlocks)
        {
            Padding = new(Theme.Space.Inside, Theme.Space.BetweenTargets),
            Components =
            {
                new RoundedImage
                {
                    Gradient = new(Theme.Reef, Theme.Dusk),
                    Radius = Theme.Radius.Panel,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = Theme.Hairline,
                },
            },
            Children =
            {
                emote,
                new Column("Texts", Theme.Space.Step)
                {
                    ExpandsWidth = true,
                    Grows = true,
                    Children =
                    {
                        Line("Title", "account_access.verify", Theme.Title3, Theme.BrassLight),
                        Line("Reason", "account_access.verify_to_keep", Theme.Body2, Theme.Ivory),
                    },
                },
            },
        };
        // The empty LayoutElement is needed later: WhenEnabled looks it up to take the column out
        // of the layout.
        return new Column("Verification")
        {
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement(),
                new VerificationSettingsUI { emoteSection = emote },
            },
            Children = { banner },
        };
    }

    protected override void WhenEnabled() => SettingsReducer.On(this, _ =>
        {
            // Child 0 is the banner, the only child that Build adds. Another child put before it
            // would be switched in its place.
            Object.Children[0].SetActive(!AccountAccessHelper.IsVerified());
            // Hiding the banner leaves the column itself in its parent's layout; ignoring it there
            // keeps an empty entry from taking up spacing.
            Object.Get<LayoutElement>()!.IgnoresLayout = AccountAccessHelper.IsVerified();
            // Any missing link in this chain gives null, which is treated like an empty name: the
            // picture is hidden and the texts stay. Show is called only with a real name, after
            // the picture has been switched on.
            var emote = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.email_verification_emote_name;
            emoteSection.Object.SetActive(!string.IsNullOrEmpty(emote));
            if (!string.IsNullOrEmpty(emote))
                emoteSection.Component.Show(emote);
        });

    static SceneObject Line(string name, string term, TypeStyle type, SKColor color) =>
        new Words(name, type.Label(color, alignment: TextAlignment.MiddleLeft), atStart: true) { Term = term };
}
