using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.DealSetsWinnerPopUp>("Prefabs/Popups/Games/PreSummaryEffects/ZevizOvevPreSummaryEffect")]
[assembly: Template<Quorzel.DealSetsWinnerPopUp>("Prefabs/Popups/Games/PreSummaryEffects/VororeroVizoPreSummaryEffect")]
[assembly: Template<Quorzel.DealSetsWinnerPopUp>("Prefabs/Popups/Games/PreSummaryEffects/ZodadaDealPreSummaryEffect")]

namespace Quorzel;

/// <summary>The table grows dark but for the winner's complete sets, which pulse one after the other.</summary>
sealed class DealSetsWinnerPopUp : Component, ITemplate
{
    const float Dark = 0.5f,
        Swollen = 1.25f;
    const double Fades = 0.6,
        Swells = 0.12,
        Lasts = 0.5;

    DealPropertyArea? winner;

    public static SceneObject Build()
    {
        var popup = new SceneObject("SetsWinner")
        {
            Components =
            {
                new Image { Color = SKColors.Black.WithAlpha(0), TakesRays = false },
                new DealSetsWinnerPopUp(),
            },
        };
        popup.Transform.Fill(-Theme.CanvasHeight);
        return popup;
    }

    protected override void WhenStarted()
    {
        winner = DealGameUI.Instance?.Areas.FirstOrDefault(area =>
            area.Sets.Count(tile => tile.Set.IsComplete) >= Rules.Deal.DealRules.SetsToWin
        );
        // Nobody could play any more, and the most sets have won.
        if (winner == null)
            return;
        DealGameUI.Instance!.Notice.Tell(new("won", winner.GetOwner(), -1));
        StartRoutine(Celebrate(winner));
    }

    /// <summary>The sets go back among the others.</summary>
    protected override void WhenDisabled() => DealGameUI.Instance?.Lift(winner, SortingLayer.InGame);

    IEnumerator<Wait> Celebrate(DealPropertyArea area)
    {
        DealGameUI.Instance!.Lift(area, SortingLayer.Lightbox);
        Object.Get<Image>()!.FadeTo(Dark, Fades);
        yield return Wait.Seconds(Fades);
        var sets = area.Sets.Where(tile => tile.Set.IsComplete).ToList();
        foreach (var place in sets.Select(tile => tile.Transform))
        {
            var size = place.LocalScale.X;
            Tweens.Sequence().Append(place.ScaleTo(size * Swollen, Swells)).Append(place.ScaleTo(size, Swells));
            yield return Wait.Seconds(2 * Swells);
        }
        foreach (var tile in sets)
            tile.PlayLightAnimation(true);
        yield return Wait.Seconds(Lasts);
        Object.Get<Image>()!.FadeTo(0, Fades);
    }
}
