using Newtonsoft.Json.Linq;
using Quorzel.Rules.Deal;

namespace Quorzel;

/// <summary>
/// Asks what the player has to decide, and puts the answers together. After each batch it looks once at what the state
/// asks of him: the same question is never put twice, and one that is over goes with its popup.
/// </summary>
public sealed partial class DealGameUI : TableUIController
{
    static readonly PerRun<DealGameUI?> current = new(() => null);

    /// <summary>What the player was last asked, as the state had it.</summary>
    string question = "";

    /// <summary>So it was when the table last looked.</summary>
    bool couldAct;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:hand_state", "change:gs:state", "change:gs:in_action", "change:gs:hs:player_turn", "change:gs:num_turns"];

    [ReturnsAlive]
    public static DealGameUI? Instance => current.Value.OrNull();

    internal DealNotice Notice { get; init; } = null!;

    /// <summary>Holds the notice.</summary>
    public required Canvas Told { get; init; }

    /// <summary>Beside the picture of the player while he has to act.</summary>
    internal LocalizedText TurnMark { get; set; } = null!;

    /// <summary>Something was sent, and the server has yet to answer.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>The player may play a card.</summary>
    public bool IsMyTurn => !IsWaiting && choice is null && CanAct && !GameStore.InActionState() && GameStore.InHandState("in_hand");

    static bool CanAct =>
        GameStore.InState("in_hand") && GameStore.IAmPlaying() && GameStore.IsMyTurn() && !GameStore.IsIdle(GameStore.GetMyIndex());

    static JObject InAction => GameStore.Read("in_action") as JObject ?? [];

    static string OriginalAction => InAction["original_action"].ToText();

    static int Me => GameStore.GetMyIndex();

    static DealRules Rules => DealGame.Current.Rules;

    public override IEnumerable<SceneObject> BuildHints() =>
        [PlayCardHint.Build("deal.hint", "DealHint", static () => DealHand.Moves == 0)];

    /// <summary>Nothing more can be done until the server has answered.</summary>
    public void Wait() => IsWaiting = true;

    public override void Change()
    {
        base.Change();
        (IsWaiting, couldAct) = (false, CanAct);
        TurnMark.Term = GameStore.InActionState() && (int?)InAction["original_turn"] != Me ? "deal.answer" : "ingame.your_turn";
        var now = Question();
        if (now == question && now != "" && choice is null)
            return;
        question = now;
        EndChoice();
        DisablePopUps();
        if (now != "")
            Ask();
    }

    /// <summary>The key B opens what the pass button would open, but not while one types.</summary>
    protected override void Step()
    {
        base.Step();
        if (
            Keys.WentUp(Key.B)
            && Selection.Current?.Get<TextField>() is null
            && IsMyTurn
            && CurrentActivePopUp == ""
            && GameStore.GetMyStack().Count > DealRules.MostInHand
        )
            ShowBurnPopUp(forceBurn: false);
    }

    /// <summary>The server may not have heard the last answer.</summary>
    protected override void Restore()
    {
        question = "";
        base.Restore();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        current.Value = this;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        GameEventManager.On(this, ["change:gs:players_idle"], LookWhoIsHere);
    }

    /// <summary>Others come and go while the player chooses.</summary>
    void LookWhoIsHere()
    {
        if (CanAct != couldAct)
            Change();
    }

    static string Question()
    {
        if (!CanAct)
            return "";
        if (GameStore.InActionState())
            return InAction.ToString(Newtonsoft.Json.Formatting.None);
        return GameStore.InHandState("burn_hand") || HasToBurn ? "burn" : "";
    }

    /// <summary>No move is left, and the hand is too large to pass.</summary>
    static bool HasToBurn => DealHand.MovesLeft == 0 && GameStore.GetMyStack().Count > DealRules.MostInHand;

    void Ask()
    {
        var action = InAction["action"].ToText();
        if (action == "")
            ShowBurnPopUp(forceBurn: true);
        else if (action == "choose_player")
            AskForPlayer();
        else if (action == "choose_property")
            AskForProperty();
        else if (action == "pay")
            CreatePopup<DealPaymentPopUp>("PaymentPopUp").Enable(null);
        else if ((bool?)InAction["show_cards_popup"] == true)
            CreatePopup<DealShowCardsPopUp>("ShowCardsPopUp").Enable();
        else
            AskForAnswer(action);
    }

    /// <summary>Whoever can stop what hits him is asked whether to; the others see it.</summary>
    void AskForAnswer(string action)
    {
        var last = InAction["last_stop_card"] is JValue { Value: not null } stop ? DealGame.Current.List.StrengthOf((int)stop) : 0;
        var cards = DealHand.GetMyJustSayNoCards(last);
        if (cards.Any(card => Rules.Stoppers.Contains(DealHand.FaceOf(card)!.Name)))
            CreatePopup<DealJustSayNoPopUp>("JustSayNoPopUp").RenderCards(cards, InAction);
        else if (action == "take_property_from_all")
            AskForGift();
        else
            CreatePopup<DealJustSayNoAcceptPopUp>("JustSayNoAcceptPopUp").RenderCards(InAction);
    }
}
