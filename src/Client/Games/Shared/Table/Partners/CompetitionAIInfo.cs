/*
 * Explains computer partners in a dialog whose picture and two tips fade in one by one. Show
 * queues it under a fixed id with the game and an optional follow-up action. Build makes the panel
 * and gives each animated part a TransparencyGroup, and OnPopupLoaded fills in the game's name and
 * the picture and starts the fading. The follow-up runs only when the dialog is dismissed, so
 * whatever the explanation precedes has to be passed to Show and not started beside it.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CompetitionAIInfo>(Quorzel.CompetitionAIInfo.Path)]

namespace Quorzel;

public sealed class CompetitionAIInfoPopupParameters
{
    public string? GameModule { get; set; }

    /// <summary>What the explanation comes before.</summary>
    public Action? DismissAction { get; set; }
}

/// <summary>Explains what a computer partner is, one thing after the other.</summary>
sealed class CompetitionAIInfo : PopupRenderer<CompetitionAIInfoPopupParameters>, ITemplate
{
    /// <summary>
    /// Show and the button in Build must use the same id, or the button would not close this
    /// dialog. Path likewise ties the template registered above to the one that Show asks for.
    /// </summary>
    public const string Id = "ai_comps_info",
        Path = "Prefabs/Popups/Competitions/AICompetitionsInfo";

    const float PictureSize = 260;
    /// <summary>
    /// The pause between two starts is longer than a fade, so each part is fully visible before the
    /// next one begins.
    /// </summary>
    const double Fade = 0.5,
        Between = 0.75;

    /// <summary>
    /// The order here is the order on the screen and of the fading; another term adds another tip
    /// without further changes.
    /// </summary>
    static readonly string[] terms = ["games.with_ai_partner.tip_partner", "games.with_ai_partner.tip_rival"];

    public required LocalizedText title { get; init; }
    public required AIAvatar partner { get; init; }

    /// <summary>They come one after the other.</summary>
    public required SceneObject[] animatedElements { get; init; }

    /// <summary>
    /// Kept from OnPopupLoaded until the dismissal, because OnPopupDismissed gets no parameters.
    /// </summary>
    Action? dismissAction;

    public static void Show(string? game, Action? then = null) =>
        PopupsScheduler.Show(
            new BasePopup<CompetitionAIInfoPopupParameters>(Id)
            {
                TemplatePath = Path,
                Parameters = { GameModule = game, DismissAction = then },
            }
        );

    public static SceneObject Build()
    {
        var (title, picture) = (
            new Words("Title", Theme.Headline1, Theme.BrassLight, wraps: true) { Term = "games.with_ai_partner.title" },
            new RoundedImage { Radius = Theme.Radius.Panel, TakesRays = false }
        );
        var logo = new Row("Partner", alignment: Alignment.MiddleCenter)
        {
            Children =
            {
                new SceneObject("Picture")
                {
                    Components =
                    {
                        picture,
                        new LayoutElement { PreferredWidth = PictureSize, PreferredHeight = PictureSize },
                    },
                },
            },
        };
        var tips = Array.ConvertAll(terms, term => PopupPanel.Field("Tip", PopupPanel.Line("Text", term, Theme.Body1, Theme.Ivory)));
        SceneObject[] parts = [logo, .. tips];
        // OnPopupLoaded fetches this group from each part without a check for null, so no part may
        // go without it.
        foreach (var part in parts)
            part.Components.Add(new TransparencyGroup());
        var panel = new PopupPanel("AICompetitionsInfo", "partner")
        {
            Components =
            {
                new CompetitionAIInfo
                {
                    title = title.Component,
                    partner = new() { avatarImg = picture },
                    animatedElements = parts,
                },
            },
            Children = { title },
        };
        foreach (var part in parts)
            panel.Children.Add(part);
        panel.Children.Add(new DesignButton("Ok") { Term = "clubs.ok", Clicked = { () => PopupsScheduler.Dismiss(Id) } });
        return panel;
    }

    public override void OnPopupLoaded(CompetitionAIInfoPopupParameters parameters)
    {
        dismissAction = parameters.DismissAction;
        title.SetParameter("GAME", I18n.T("games." + parameters.GameModule, applyRTL: false));
        // The first partner in the settings stands for all of them; without settings or partners,
        // null is passed on.
        partner.SetAvatar(SignedIn.Settings?.ai_characters?.FirstOrDefault()?.avatar);
        // With three parts the waits are 0, 0.75 and 1.5, and the last fade ends at 2. Each part
        // is made invisible right away, not only when its turn comes, or it would be seen before
        // it fades in.
        for (var i = 0; i < animatedElements.Length; i++)
        {
            var (part, wait) = (animatedElements[i], i * Between);
            part.Get<TransparencyGroup>()!.Alpha = 0;
            part.Get<TransparencyGroup>()!.FadeTo(1, (float)Fade).After(wait);
        }
    }

    public override void OnPopupDismissed() => dismissAction?.Invoke();
}
