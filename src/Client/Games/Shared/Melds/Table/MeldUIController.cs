namespace Quorzel;

/// <summary>What depends, at a table for melds, on whether one plays and whose turn it is.</summary>
public class MeldUIController : TableUIController
{
    static readonly PerRun<MeldUIController?> current = new(() => null);

    [ReturnsAlive]
    public static MeldUIController? ins => current.Value.OrNull();

    /// <summary>How the player's own hand lies: melds count only within a row.</summary>
    [ReturnsAlive]
    public StackSortingController? MyStackSortingController => stacksController.OrNull()?.my_stack_0?.Object.Get<StackSortingController>();

    static bool HasDrawn => GameStore.gameModule?.IStabbed() == true;

    /// <summary>The player may draw a card. Once the deck is empty, there is only the fire.</summary>
    static bool MayDraw => !HasDrawn && !(bool)GameStore.Read("took_last_card", false);

    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:hs:player_turn", "change:gs:hs:player_stabbed"];

    /// <summary>They point at what the player may do next: draw from the deck, take from the fire, or burn a card there.</summary>
    public SceneObject? stackDeckArrow { get; set; }
    public SceneObject? fireArrowUp { get; set; }
    public SceneObject? fireArrowDown { get; set; }

    public override void Change()
    {
        base.Change();
        ChangeArrows();
    }

    public void ChangeArrows()
    {
        var isMyTurn = GameStore.InState("in_hand") && GameStore.IsMyTurn();
        SetActive(stackDeckArrow, isMyTurn && MayDraw);
        SetActive(fireArrowDown, isMyTurn && !HasDrawn);
        SetActive(fireArrowUp, isMyTurn && HasDrawn && !GameStore.gameModule!.ITookFromFire());
    }

    /// <summary>A table that teaches the game has hints of its own.</summary>
    public override IEnumerable<SceneObject> BuildHints() =>
        GamesHelper.IsFtueGame()
            ? []
            :
            [
                PlayCardHint.Build(((MeldGame)GameStore.gameModule!).DrawHint, "DrawCardHint", static () => MayDraw),
                PlayCardHint.Build("melds.hint.burn", "BurnCardHint", static () => HasDrawn && !GamesHelper.IWentDown()),
                PlayCardHint.Build("melds.hint.add", "AddCardHint", static () => HasDrawn && GamesHelper.IWentDown()),
            ];

    protected override void WhenCreated()
    {
        current.Value = this;
        base.WhenCreated();
    }
}
