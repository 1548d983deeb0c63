using System.Globalization;
using Newtonsoft.Json.Linq;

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
    [
        .. Enumerable
            .Range(0, TableLayout.Current.Seats.Length)
            .Select(seat => new Template("KingLanding", () => TrixKingOfHeartsAnimationController.Build(seat))),
    ];

    /// <summary>The server has announced the king, who has not landed yet.</summary>
    public bool readyToPlayKingAnimation { get; set; }

    public override void Change()
    {
        base.Change();
        var isInRows = GameStore.InState("in_hand") && GameStore.gameModule is Trix { IsInRows: true };
        (trixTasfeetStacks.Enabled, saneTableStack.Enabled) = (isInRows, !isInRows);
        rowMarks.SetActive(isInRows);
        trickMarks.SetActive(!isInRows);
        readyToPlayKingAnimation &= !GameStore.InState("before_hands");
    }

    /// <param name="stackId">The screen seat from which he comes.</param>
    public void SetKingOfHeartsCardController(int stackId, int cardId)
    {
        if (stackId < 0 || stackId >= CardAnimationTemplates.Length)
            return;
        readyToPlayKingAnimation = false;
        TrixCardAnimController = CardAnimationTemplates[stackId]
            .Create(saneTableStack.Object.Parent)
            .Get<TrixKingOfHeartsAnimationController>()!;
        TrixCardAnimController.SetGroundCard(cardId);
    }

    /// <summary>The player's own king, played for all to see.</summary>
    /// <param name="doubled">He lies among the player's open cards.</param>
    public void PlayKingOfHeartsAnim(bool doubled)
    {
        if (!GameStore.IsMyTurn() || GameStore.InState("paused"))
            return;
        var me = GameStore.GetMyIndex();
        GameStore.UpdateGameState(
            new JObject
            {
                ["action"] = "move",
                ["from_name"] = string.Create(CultureInfo.InvariantCulture, $"stack_{(doubled ? "pv" : "p")}_{me}"),
                ["to_name"] = "stack_table",
                ["card"] = Trix.KingOfHeartsCardValue,
                ["source"] = GameStore.Source,
                ["play_king_moment"] = true,
            }
        );
        GameStore.clientExec = true;
        GameStore.UpdateKeys(
            [
                GameStore.Change(GameStore.Read("hs.stacks"), "hs", "stacks"),
                GameStore.Change(-1, "hs", "player_turn"),
                GameStore.Change(false, "timeouts", me),
            ],
            silent: false,
            fromRecording: false
        );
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
