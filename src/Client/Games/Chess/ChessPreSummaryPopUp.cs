[assembly: Template<Quorzel.ChessPreSummaryPopUp>("Prefabs/Popups/Games/PreSummaryEffects/ChessPreSummaryEffect")]

namespace Quorzel;

/// <summary>Honours the winner at the board. The summary, which tells why the game has ended, follows by itself.</summary>
sealed class ChessPreSummaryPopUp : Component, ITemplate
{
    const double GrowSeconds = 1,
        ShrinkAfter = 0.3;
    const float Grown = 1.1f,
        BeforeSummary = 0.5f;

    public static SceneObject Build() => new("ChessPreSummaryPopUp") { Components = { new ChessPreSummaryPopUp() } };

    /// <summary>The popup that it lies in ends with it, and that brings the summary.</summary>
    public void ShowGameSummary()
    {
        GameStore.gameModule?.PlayGameSound("chess_conclusion", false, 0);
        Object.Parent?.SetActive(false);
    }

    protected override void WhenEnabled()
    {
        var winner = GameStore.IsDraw()
            ? null
            : Scenes.FindWithTag(GameStore.iAmWinner() ? "Player0Playing" : "Player2")?.Find("Avatar")?.Transform;
        if (!GameStore.IsDraw())
            Object.Parent!.Get<PreSummaryPopUp>()?.PlayConfetti(null);
        winner?.ScaleTo(Grown, GrowSeconds).OnComplete(() => winner.ScaleTo(1, GrowSeconds).After(ShrinkAfter));
        CallLater(ShowGameSummary, BeforeSummary + (winner is null ? 0 : (float)GrowSeconds));
    }
}
