using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Closes a round of an arena: whether the player has won it, and with what score.</summary>
sealed partial class GameSummarySolo : Component
{
    const float Open = 700,
        ButtonRises = 264,
        Dimmed = 0.25f;

    public required Transform mainContainerRect { get; init; }
    public required Transform buttonContainerRect { get; init; }
    public required TransparencyGroup winnerHeaderCanvasGroup { get; init; }
    public required TransparencyGroup loseHeaderCanvasGroup { get; init; }
    public required TransparencyGroup playerContainerCanvasGroup { get; init; }
    public required TransparencyGroup buttonContainerCanvasGroup { get; init; }
    public required Image backgroundDimImage { get; init; }
    public required Image quorzelWatermark { get; init; }
    public required LocalizedText gameNameWinnerHeader { get; init; }
    public required LocalizedText gameNameLoserHeader { get; init; }
    public required Label scoreText { get; init; }
    public required PlayerPicture avatarNewUI { get; init; }
    public required PlayerName loginTextUI { get; init; }
    public required QuorzelGenericButton leaveButton { get; init; }

    protected override void WhenStarted()
    {
        var (isArena, arena) = (GameStore.IsArena(), GameStore.GetArenaId());
        leaveButton.OnClick(() => OurSceneManager.GetBack(isArena ? () => ZirovavArena.GoBackToArena(arena) : null));
        backgroundDimImage.FadeTo(Dimmed, 0.25);
        if (!GameStore.IsArena() || SignedIn.User is not { } user)
            return;
        var scores = ZirovavArena.ArenaGame?.previous_round_scores ?? [];
        // Whoever watches has no part in it.
        var isPlaying = GameStore.IAmPlaying();
        var isWinner = isPlaying && scores.OrderByDescending(static entry => entry.Value).FirstOrDefault().Key == user.id;
        RenderWinner(user, isWinner, isPlaying ? (int)MathF.Round(scores.GetValueOrDefault(user.id)) : 0);
    }

    void RenderWinner(User user, bool isWinner, int score)
    {
        gameNameWinnerHeader.Term = gameNameLoserHeader.Term = "games." + GameStore.GetGameModuleName();
        avatarNewUI.Component.SetUser(user);
        loginTextUI.Component.SetUser(user);
        scoreText.Text = score.Grouped();
        winnerHeaderCanvasGroup.Object.SetActive(isWinner);
        loseHeaderCanvasGroup.Object.SetActive(!isWinner);
        FadeIn(isWinner ? winnerHeaderCanvasGroup : loseHeaderCanvasGroup, seconds: 0.5, after: 0);

        mainContainerRect.SizeDelta = mainContainerRect.SizeDelta with { Y = 0 };
        mainContainerRect.SizeDeltaTo(mainContainerRect.SizeDelta with { Y = Open }, 0.35).Ease(Ease.OutBack).After(0.7);
        FadeIn(playerContainerCanvasGroup, seconds: 0.35, after: 0.8);
        buttonContainerRect.AnchoredPosition = new(0, ButtonRises);
        buttonContainerRect.AnchoredMoveYTo(0, 0.25).Ease(Ease.OutBack).After(0.9);
        FadeIn(buttonContainerCanvasGroup, seconds: 0.25, after: 0.925);
        quorzelWatermark.Color = quorzelWatermark.Color.WithAlpha(0);
        quorzelWatermark.FadeTo(WatermarkAlpha, 0.25).After(0.9);
    }

    static void FadeIn(TransparencyGroup part, double seconds, double after)
    {
        part.Alpha = 0;
        part.FadeTo(1, seconds).After(after);
    }
}
