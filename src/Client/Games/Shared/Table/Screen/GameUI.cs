namespace Quorzel;

/// <summary>Shows at the table that several older games share what belongs to the present one, in the present state.</summary>
public sealed class GameUI : TableUIController
{
    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:players_info"];

    /// <summary>The contract of the hand.</summary>
    public SceneObject? biddingCorner { get; init; }

    /// <summary>How the whole game stands.</summary>
    public SceneObject? scoresTableObj { get; init; }

    public SceneObject? koutBoPointsIndicator { get; init; }

    /// <summary>How many cards are still to be dealt.</summary>
    public SceneObject? cardsLeftCorner { get; init; }

    public SceneObject? dealerName { get; init; }

    /// <summary>What the melds in the hand add up to.</summary>
    public SceneObject? handSum { get; init; }

    static bool IsInHand => GameStore.InState("in_hand");

    public override void Change()
    {
        base.Change();
        EnableDealerName();
        EnableCorner();
        CheckHandRendering();
        EnableScoresTable();
        EnableKoutBoPointsIndicator();
    }

    public void EnableDealerName() => SetActive(dealerName, GameStore.gameModule is { NamesDealer: true } && IsInHand);

    public void EnableCorner()
    {
        SetActive(biddingCorner, GameStore.gameModule is { ShowsContract: true });
        SetActive(cardsLeftCorner, GameStore.gameModule is { CountsDeck: true } && IsInHand);
    }

    public void CheckHandRendering() => SetActive(handSum, GameStore.gameModule is MeldGame && IsInHand);

    public void EnableScoresTable()
    {
        if (GameStore.gameModule is { ShowsStanding: false })
            SetActive(scoresTableObj, false);
    }

    public void EnableKoutBoPointsIndicator() =>
        SetActive(koutBoPointsIndicator, GameStore.gameModule is { CountsPoints: true } && !GameStore.IsQuickGame());
}
