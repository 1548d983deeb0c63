using Quorzel.Rules.Ludo;
using SkiaSharp;

[assembly: Template<Quorzel.LudoPreSummaryPopup>("Prefabs/Popups/Games/PreSummaryEffects/LudoPreSummaryEffect")]

namespace Quorzel;

/// <summary>The winner's pawns come forward and grow one after another.</summary>
sealed class LudoPreSummaryPopup : Component, ITemplate
{
    const float Apart = 1.27f,
        Largest = 1.5f,
        Large = 1.25f;
    const double Lasts = 3;

    public required Image background { get; init; }

    public static SceneObject Build()
    {
        var dimming = new Image { Color = SKColors.Black.WithAlpha(0), TakesRays = false };
        var effect = new SceneObject("LudoPreSummaryEffect")
        {
            Components =
            {
                dimming,
                new LudoPreSummaryPopup { background = dimming },
            },
        };
        effect.Transform.Fill();
        return effect;
    }

    protected override void WhenEnabled()
    {
        CallLater(Disable, Lasts);
        var board = LudoBoardController.Exists ? LudoBoardController.Instance : null;
        if (board != null && board.CheckAndGetWinnerIndex() is >= 0 and var winner)
            PlayAnimation(board, LudoBoard.ColourOfSeat(winner, GameStore.GetNumPlayers()));
    }

    void PlayAnimation(LudoBoardController board, int colour)
    {
        background.FadeTo(0.4f, 0.25);
        var forward = 0.25;
        foreach (var (place, pawn) in board.pawns.Where(pawn => LudoBoard.ColourOf(pawn.pawnID) == colour).Index())
        {
            pawn.SetAsNabor(0, 0);
            Raise(pawn, SortingLayer.InGameLightbox);
            pawn.Transform.LocalMoveTo(new((place - 1.5f) * Apart, 0, 0), 0.25).After(forward);
            forward += 0.1;
            Tweens
                .Sequence()
                .Interval(0.65 + 0.2 * place)
                .Append(pawn.Transform.ScaleTo(Largest, 0.25))
                .Call(() => pawn.PlayHomeParticle(false))
                .Append(pawn.Transform.ScaleTo(Large, 0.125).Ease(Ease.OutBack));
        }
    }

    void Disable()
    {
        if (LudoBoardController.Exists)
        {
            foreach (var pawn in LudoBoardController.Instance.pawns)
                Raise(pawn, SortingLayer.InGame);
        }
        Object.SetActive(false);
    }

    static void Raise(LudoPawn pawn, SortingLayer layer) => pawn.sprite.SortingLayer = pawn.homeParticle.SortingLayer = layer;
}
