/*
 * Builds the welcome popup that PartyCreationPopup shows after a party is created: a heading, four
 * uses of a party and a button that closes it. The template name and the id dismissed here must
 * stay equal to the ones used there, or the popup will not open or close.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Parties.Scripts.Views.PartiesOnboarding>("PartiesOnboardingPopup")]

namespace Quorzel.Parties.Scripts.Views;

/// <summary>What a party is good for, told to whoever has founded his first.</summary>
abstract class PartiesOnboarding : ITemplate
{
    public static SceneObject Build() =>
        new PopupPanel("PartiesOnboarding", "party")
        {
            Children =
            {
                PopupPanel.Header("parties.welcome"),
                PopupPanel.Line("About", "parties.welcome.text", Theme.Body1, Theme.Ivory),
                PopupPanel.Field(
                    "Uses",
                    Use("chat", "parties.welcome.talk"),
                    Use("friends-add", "parties.welcome.invite"),
                    Use("trophy", "parties.welcome.play"),
                    Use("leaderboard", "parties.welcome.week")
                ),
                new DesignButton("Ok")
                {
                    Term = "parties.welcome.begin",
                    Clicked = { () => PopupsScheduler.Dismiss("parties_welcoming_popup") },
                },
            },
        };

    /// <summary>
    /// Puts an icon and a translated line side by side, so the rows share one look.
    /// </summary>
    static SceneObject Use(string icon, string term) =>
        PartyFeatureLine.Build(new Icon(icon, Theme.BrassLight), PopupPanel.Line("Text", term, Theme.Body2, Theme.Ivory));
}
