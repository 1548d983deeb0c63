namespace Quorzel;

/// <summary>Makes the table ready for tricks or for rows, as the contract wants it, and lets the king of hearts land.</summary>
public sealed class TrixUIController : TableUIController
{
    static readonly PerRun<TrixUIController?> current = new(() => null);

    protected override string[] events { get; } = ["change:gs", "change:gs:state"];

    TrixKingOfHeartsAnimationController? TrixCardAnimController;

    [ReturnsAlive]
    public static TrixUIController? Instance => current.Value.OrNull();

    /// <summary>Where cards may be dropped: for tricks, and for rows.</summary>
    public required BoxCollider saneTableStack { get; init; }
    public required BoxCollider trixTasfeetStacks { get; init; }

    /// <summary>What marks free places.</summary>
    public required SceneObject trickMarks { get; init; }
    public required SceneObject rowMarks { get; init; }

    /// <summary>The king of hearts landing from each screen seat.</summary>
    public Template[] CardAnimationTemplates { get; init; } =
        [.. Enumerable.Range(0, TableLayout.Current.Seats.Length).Select(seat => new Template("KingLanding", () => TrixKingOfHeartsAnimationController.Build(seat)))];

    /// <summary>The server has announced the king, who has not landed yet.</summary>
    public bool readyToPlayKingAnimation { get; set; }

    public override void Change()
    {
        base.Change();
        if (GameStore.InState("in_hand"))
        {
            var isTrix = GameStore.gameModule?.GetHandName() == "Trix";
            (trixTasfeetStacks.Enabled, saneTableStack.Enabled) = (isTrix, !isTrix);
            rowMarks.SetActive(isTrix);
            trickMarks.SetActive(!isTrix);
        }
        else if (GameStore.InState("before_hands"))
        {
            readyToPlayKingAnimation = false;
            rowMarks.SetActive(false);
        }
    }

    /// <param name="stackId">The screen seat from which he comes.</param>
    public void SetKingOfHeartsCardController(int stackId, int cardId)
    {
        if (stackId < 0 || stackId >= CardAnimationTemplates.Length)
            return;
        readyToPlayKingAnimation = false;
        TrixCardAnimController = CardAnimationTemplates[stackId].Create(saneTableStack.Object.Parent).Get<TrixKingOfHeartsAnimationController>()!;
        TrixCardAnimController.SetGroundCard(cardId);
    }

    protected override void Restore()
    {
        readyToPlayKingAnimation = false;
        TrixCardAnimController.OrNull()?.Object.Destroy();
        base.Restore();
    }

    protected override void WhenCreated()
    {
        current.Value = this;
        base.WhenCreated();
    }
}
