using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Asks what only the player can decide at a table of Uno, and does by itself what leaves no choice.</summary>
public sealed class UnoGameUI : TableUIController
{
    const string ChangeColor = "ChangeColorPopUp",
        DrawedCard = "DrawedCardPopUp",
        Tutorial = "UnoTutorialPopUp";
    const double BeforeTutorial = 0.5;

    static readonly PerRun<UnoGameUI?> current = new(() => null);

    readonly Dictionary<string, SceneObject> popups = [];
    bool hasPlayed;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:hand_state", "change:gs:state", "change:gs:in_action", "change:gs:hs:player_turn", "change:gs:num_turns"];

    [ReturnsAlive]
    public static UnoGameUI? Instance => current.Value.OrNull();

    /// <summary>The player has played or drawn, and the server has yet to answer.</summary>
    public bool inHold { get; set; }

    /// <summary>Beside the player's picture, while it is his turn.</summary>
    internal LocalizedText TurnMark { get; set; } = null!;

    public required SceneObject Discards { get; init; }
    public required SceneObject PopupsParent { get; init; }

    static bool IsMyTurn => GameStore.InState("in_hand") && GameStore.IsMyTurn();

    /// <summary>The player was skipped, or has drawn what he had to: there is nothing to do but to see it.</summary>
    static bool IsHit => IsMyTurn && UnoHelpers.IsFakeTurn() && UnoHelpers.Penalty == 0;

    public override void Change()
    {
        base.Change();
        (hasPlayed, inHold) = (hasPlayed || inHold, false);
        TurnMark.Term = IsHit ? "ingame.uno.skipped" : "ingame.your_turn";
        if (
            GameStore.InState("in_hand")
            && GameStore.IAmPlaying()
            // Calls matter later than how a card is played, and only one hint speaks at a time.
            && (hasPlayed || !FirstTimeNote.IsDue(PlayCardHint.Key))
            && StorageHelper.ReadStorage("UnoTutorial", "0") == "0"
            && !IsCallPending(ShowTutorialPopUp)
        )
            CallLater(ShowTutorialPopUp, BeforeTutorial);
        if (IsHit && !IsCallPending(Acknowledge))
            CallLater(Acknowledge, UnoSeat.EffectLasts);
        var drawn = IsMyTurn ? UnoHelpers.Drawn : null;
        if (!IsMyTurn)
            Hide(ChangeColor);
        if (drawn is not { } value)
            Hide(DrawedCard);
        else if (!UnoHelpers.CanDrop(value))
            UnoActions.Pass();
        else if (!UnoHelpers.HasCalled(GameStore.GetMyIndex()) && !IsShown(ChangeColor))
            Show(DrawedCard).Get<UnoDrawedCardPopUp>()!.RenederCard(value);
    }

    /// <summary>Lays a card on the discard pile, ahead of the server.</summary>
    public void Lay(CardController card)
    {
        inHold = true;
        Discards.Get<UnoDiscards>()!.Lay(card);
    }

    /// <param name="action">The move, which lacks only the colour.</param>
    public void ShowChangeColorPopUp(JObject action) => Show(ChangeColor).Get<UnoChangeColorPopUp>()!.SetAction(action);

    /// <summary>The wild card goes back to where it was, since no colour has been named for it.</summary>
    public void TakeBack()
    {
        inHold = false;
        Hide(ChangeColor);
        GameEventManager.TriggerEvent("change:gs:hs:stacks");
        Change();
    }

    /// <summary>Whoever calls uno plays the card that he has drawn.</summary>
    public void UnoCalled()
    {
        if (IsShown(DrawedCard))
            popups[DrawedCard].Get<UnoDrawedCardPopUp>()!.KeepButtonEnbale(false);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        current.Value = this;
    }

    void ShowTutorialPopUp()
    {
        // With the player's answer comes another change, and the next chance.
        if (PenaltyButton.IsNeeded || !HintTurn.IsFor(this))
            return;
        StorageHelper.WriteStorage("UnoTutorial", "1");
        Show(Tutorial);
    }

    static void Acknowledge()
    {
        if (IsHit)
            UnoActions.Pass();
    }

    bool IsShown(string popup) => popups.TryGetValue(popup, out var shown) && shown.ActiveSelf;

    /// <summary>Popups stay when they are hidden, and are shown again.</summary>
    SceneObject Show(string name)
    {
        if (!popups.TryGetValue(name, out var popup))
        {
            popup = popups[name] = Resources.Load<Template>("Prefabs/Popups/Games/Uno/" + name)!.Create(PopupsParent);
            popup.Name = name;
        }
        popup.SetActive(true);
        // Who is asked something reads no hints.
        if (name != Tutorial)
            Hide(Tutorial);
        return popup;
    }

    void Hide(string name)
    {
        if (IsShown(name))
            popups[name].SetActive(false);
    }
}
