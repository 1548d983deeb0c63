/*
 * Shows each of two hints at most once per stored key, and only to someone who plays. State
 * updates drive the hint about the rules, and the end of an animated reset drives the one about
 * formations. Both go through Offer, which decides, stores and fades in, and Hide, which fades out
 * and switches off. Whether a hint's object is active is the only record of its being on show.
 */
using System.Globalization;
using System.Numerics;

namespace Quorzel.Games.ShootIt;

/// <summary>Two hints that are given once in a player's life: what the match is about, and where to line up otherwise.</summary>
sealed class ShootItTooltips : Component
{
    const double FadeSeconds = 0.4,
        Stays = 5,
        BeforeFormations = 1;

    readonly Match match = ShootIt.Match;

    public required TransparencyGroup rulesTooltip { get; init; }
    public required TransparencyGroup formationsTooltip { get; init; }

    public static SceneObject Build()
    {
        static SceneObject Tooltip(string term, Vector2 place, float pivot = 0.5f)
        {
            var paper = PlayCardHint.Paper(term);
            paper.Transform.Pivot = new(pivot, 0.5f);
            // Starts inactive, which Offer reads as not on show. The group added below is what the
            // fades act on.
            paper.ActiveSelf = false;
            paper.Transform.AnchoredPosition = place;
            paper.Components.Add(new TransparencyGroup());
            return paper;
        }
        // Over the lower edge of the field, and beside the button that it is about.
        var after = TableLayout.AfterReading;
        var rules = Tooltip("game.shootit.rules_tooltip", new(0, -430));
        // If AfterReading is 1, the hint's left edge is at -1000 and it grows to the right; if it
        // is -1, its right edge is at 1000 and it grows to the left.
        var formations = Tooltip("game.shootit.formations_tooltip", new(-1000 * after, 192), after > 0 ? 0 : 1);
        return new("Tooltips")
        {
            // Above the field.
            Components =
            {
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameTemp },
                new ShootItTooltips
                {
                    rulesTooltip = rules.Get<TransparencyGroup>()!,
                    formationsTooltip = formations.Get<TransparencyGroup>()!,
                },
            },
            Children = { rules, formations },
        };
    }

    protected override void WhenEnabled()
    {
        Listen(match.OnGameStateUpdate, OnGameStateUpdate);
        Listen(match.OnAnimatedSceneResetComplete, OnAnimatedSceneResetComplete);
    }

    void OnGameStateUpdate(GameState state)
    {
        // Set before the hint can appear, hence the search among inactive objects too.
        rulesTooltip
            .Object.GetInChildren<LocalizedText>(includeInactive: true)
            ?.SetParameter("GOALS", match.GoalsRequiredToWin.ToString(CultureInfo.InvariantCulture));
        // A hint that came up before the match was active goes as soon as it is. One that is first
        // offered while the match is active gets its seconds to be read.
        if (state == GameState.MatchActive && rulesTooltip.Object.ActiveSelf)
            Hide(rulesTooltip, after: 0);
        else if (Offer(rulesTooltip, StorageHelper.ShootItRulesTooltipsShown, after: 0) && state == GameState.MatchActive)
            Hide(rulesTooltip, Stays);
    }

    void OnAnimatedSceneResetComplete(bool wasCorrection)
    {
        // Offer has to be the last condition, because it uses up the hint when it succeeds.
        // Nothing is offered once a side has all its goals.
        if (
            !wasCorrection
            && !match.Goals.Contains(match.GoalsRequiredToWin)
            && SignedIn.Settings is { shoot_it_formations_enabled: true }
            && Offer(formationsTooltip, StorageHelper.ShootItFormationsTooltipsShown, BeforeFormations)
        )
            Hide(formationsTooltip, BeforeFormations + Stays);
    }

    static bool Offer(TransparencyGroup tooltip, string key, double after)
    {
        if (tooltip.Object.ActiveSelf || !GameStore.IAmPlaying() || StorageHelper.ES3_Load(key, false))
            return false;
        // Stored when the hint is offered, so it counts as given even if the player leaves before
        // reading it.
        StorageHelper.ES3_Save(key, true);
        tooltip.Object.SetActive(true);
        tooltip.Alpha = 0;
        tooltip.FadeTo(1, FadeSeconds).Ease(Ease.OutQuad).After(after);
        return true;
    }

    static void Hide(TransparencyGroup tooltip, double after) =>
        tooltip.FadeTo(0, FadeSeconds).Ease(Ease.OutQuad).After(after).OnComplete(() => tooltip.Object.SetActive(false));
}
