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

    static bool IsKout => GameStore.GetGameModuleName().StartsWith("Kout", StringComparison.Ordinal);

    public override void Change()
    {
        base.Change();
        EnableDealerName();
        EnableCorner();
        CheckHandRendering();
        EnableScoresTable();
        EnableKoutBoPointsIndicator();
    }

    public void EnableDealerName() => SetActive(dealerName, GameStore.IsRonda() && IsInHand);

    public void EnableCorner()
    {
        SetActive(biddingCorner, HasContract());
        SetActive(cardsLeftCorner, (GameStore.IsGameModule("Basra") || GameStore.IsRonda()) && IsInHand);
    }

    public void CheckHandRendering() => SetActive(handSum, GameStore.IsHandOrBanakil() && IsInHand);

    public void EnableScoresTable()
    {
        if (IsKout || GameStore.IsWithoutScores() || GameStore.IsRonda())
            SetActive(scoresTableObj, false);
    }

    public void EnableKoutBoPointsIndicator() => SetActive(koutBoPointsIndicator, IsKout && !GameStore.IsQuickGame());

    static bool HasContract()
    {
        if (GameStore.IsTarneeb400() && !GameStore.IsQuickGame())
            return true;
        return GameStore.InState(["hand_more", "in_hand", "estimation"])
            && (GameStore.IsTarneebSyrian41() || GameStore.IsEstimation()
                || (GameStore.IsKasra() && GameStore.Read("current_hand").ToText().Split(':')[^1] is "Vavader" or "tarneeb"));
    }
}
