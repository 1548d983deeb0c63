/*
 * Follows a held card from the start of its charge to the move that carries the moment's id. A
 * charge needs a trigger for that very card, an item chosen for the trigger's type and an effect
 * from the cache on the same object; Step then counts it down. Letting go stops the charge but
 * keeps it in its field, because the move may be put together only afterwards and asks
 * GetSpecialMomentArg for the id. The field is emptied when the player's own moment has been
 * shown, or overwritten by the next charge.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Games.Cards;
using Quorzel.Models;
using Quorzel.NewEdge.GameState;

namespace Quorzel.Games.SpecialMoments;

/// <summary>Charges one of the player's moments while he holds a card that may have one. Played after that, the card takes it along.</summary>
public sealed class SpecialMomentsController : EngineStateBehaviour
{
    /// <summary>So close to the end nobody feels a difference.</summary>
    const float Close = 0.01f;

    const float Punched = 0.9f,
        PunchSpeed = 5,
        PunchTime = 0.05f;

    /// <summary>The moment that each type of trigger has at this table.</summary>
    readonly Dictionary<string, Item> momentsByType = [];

    /// <summary>
    /// The cards that may be charged now; replaced as a whole with each change of the game state.
    /// </summary>
    List<SpecialMomentTrigger> triggers = [];
    Charge? charge;

    sealed class Charge
    {
        public required CardController Card { get; init; }
        public required CardInfo Info { get; init; }
        public required Item Item { get; init; }
        public required SpecialMomentEffect Charging { get; init; }
        public required SpecialMomentEffect? Charged { get; init; }
        /// <summary>
        /// Seconds left. The move takes the moment along only at 0 or less, while the effects
        /// already show a full charge from 0.01 on.
        /// </summary>
        public required float Countdown { get; set; }
        public bool IsRunning { get; set; } = true;
        public bool IsFull { get; set; }
    }

    [ReturnsAlive]
    SpecialMomentsCachingController Cache => Object.Get<SpecialMomentsCachingController>()!;

    /// <summary>The card is let go, or has been played.</summary>
    public void ClearCharging()
    {
        // Only a running charge is stopped, so repeated calls do no harm. The countdown stays as
        // it is, for the move that may follow.
        if (charge is not { IsRunning: true } running)
            return;
        running.IsRunning = false;
        running.Charging.OrNull()?.Stop();
        running.Charging.OrNull()?.Frame.OrNull()?.Object.SetActive(false);
        running.Charged.OrNull()?.Stop();
        SpecialMomentsHelper.StopHaptics();
    }

    /// <summary>The moment has been seen, and the next card has none.</summary>
    public void ClearOnPlayEffects()
    {
        ClearCharging();
        charge = null;
    }

    [KeyChangeEvent("change:gs:hs:player_turn")]
    public void OnPlayerTurn()
    {
        if (!GameStore.IsMyTurn())
            ClearCharging();
    }

    [KeyChangeEvent("change:gs:moment_triggers")]
    public void UpdateTriggers()
    {
        // The old charge belongs to a trigger that may no longer be there.
        ClearCharging();
        triggers = GetTypedKeyValue<List<SpecialMomentTrigger>>("moment_triggers") ?? [];
        foreach (var type in triggers.Select(static trigger => trigger.type).Distinct())
            Choose(type).Forget();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        // Has to be taken out again in WhenDisabled, or moves would go on asking a component that
        // is switched off.
        GameStore.MoveActionArguments.Add(GetSpecialMomentArg);
        Listen(PlayableElementsController.OnSelectedElementMove, (element, _) =>
        {
            if (element.Get<CardController>() is { } card)
                HandleCardDraggingStart(card);
        });
    }

    protected override void WhenDisabled() => GameStore.MoveActionArguments.Remove(GetSpecialMomentArg);

    protected override void Restore()
    {
        base.Restore();
        UpdateTriggers();
    }

    protected override void Step()
    {
        // Asked in each frame and not just when dragging starts, so a card that is already held
        // begins to charge once its trigger, item and effect have all arrived.
        if (
            triggers.Count > 0
            && RaycastInputController.ins?.CardController.OrNull() is { InValid: false, CardPositioning.IsDragging: true } held
        )
            HandleCardDraggingStart(held);
        // Comes before the countdown, so a card that is no longer held gains no more time.
        if (charge is { IsRunning: true } running && !IsHeld(running.Card))
            ClearCharging();
        HandleChargingCountdown();
        // Comes after the countdown, so the frame in which the pointer goes up still counts for a
        // card that is held.
        if (Pointer.WentUp)
            ClearCharging();
    }

    /// <summary>The back key takes a card out of a hand that stays down.</summary>
    static bool IsHeld(CardController card) =>
        card != null && (RaycastInputController.ins?.CardController == card || PlayableElementsController.IsHeld(card.Object));

    /// <summary>Who wears moments has these alone; all others have those of the house.</summary>
    async Task Choose(string type)
    {
        if (momentsByType.ContainsKey(type))
            return;
        var worn = await ItemsHelpers.GetActiveItems(SignedIn.User?.active_custom_items, ItemsHelpers.AppliesOn.SpecialMoment);
        var defaults = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.default_special_moments;
        var item =
            worn.Count > 0
                ? worn.Find(moment => moment.special_moment_item_detail?.moment_type == type)
                : await ItemsHelpers.GetItemAsync(defaults?.GetValueOrDefault(type));
        // A type without an item stays out of the dictionary. Its cards are not charged, and it is
        // looked up again when the triggers next change.
        if (item is not null)
            momentsByType[type] = item;
    }

    void HandleCardDraggingStart(CardController card)
    {
        // A running charge is left alone, as this is called in each frame of a drag. A duration of
        // 0 switches charging off, and would otherwise be a divisor in the countdown.
        if (charge is { IsRunning: true } || !GameStore.IsMyTurn() || GameStore.IsFakeTurn() || SpecialMomentsHelper.ChargingDuration <= 0)
            return;
        var info = new CardInfo(card.Value, card.ID);
        if (
            triggers.Find(trigger => trigger.card?.Equals(info) == true) is not { } trigger
            || momentsByType.GetValueOrDefault(trigger.type) is not { } item
            || Cache.GetInfo(SpecialMomentsHelper.ChargingKey, item.id) is not { } charging
        )
            return;
        charge = new()
        {
            Card = card,
            Info = info,
            Item = item,
            Charging = charging,
            Charged = Cache.GetInfo(SpecialMomentsHelper.ChargedKey, item.id),
            Countdown = SpecialMomentsHelper.ChargingDuration,
        };
        // The effect is shared between charges, and the last one may have left its rate changed.
        charging.UpdateEmission(1);
        charging.Play(card.Object);
        charging.Frame.OrNull()?.Object.SetActive(true);
        SpecialMomentsHelper.HandleChargingStartHaptic(item, force: false);
    }

    void HandleChargingCountdown()
    {
        // Once below 0 the countdown rests, though the charge goes on running until the card is
        // let go.
        if (charge is not { IsRunning: true, Countdown: >= 0 } running || running.Charging == null)
            return;
        running.Countdown -= Time.Delta;
        // With a duration of 2 seconds and 0.5 left, the share is 1 - 0.25 = 0.75.
        var share = Math.Clamp(1 - running.Countdown / SpecialMomentsHelper.ChargingDuration, 0, 1);
        // Grows with the square of the share, so most of the change comes late. With a multiplier
        // of 3, half the charge gives 2 x 0.25 + 1 = 1.5 times the rate, and the full charge 3
        // times.
        running.Charging.UpdateEmission((SpecialMomentsHelper.GetEmissionMultiplierAmount(running.Item) - 1) * share * share + 1);
        running.Charging.Frame.OrNull()?.UpdateFill(share);
        // The countdown still runs on from here to 0, so the flag keeps the steps below from
        // happening twice.
        if (running.Countdown > Close || running.IsFull)
            return;
        running.IsFull = true;
        SpecialMomentsHelper.HandleChargingEndHaptic(running.Item, force: false);
        if (SignedIn.Settings is { special_moments_autoplay: true })
        {
            // Set before the card is played, as up to 0.01 seconds may be left and the move would
            // then go without its moment.
            running.Countdown = 0;
            Play(running.Info);
            return;
        }
        running.Charging.Frame.OrNull()?.Object.SetActive(false);
        running.Charged.OrNull()?.Play(running.Card.Object);
        SpecialMomentsHelper.HandleChargedStartHaptic(running.Item);
        Punch(running);
    }

    void Punch(Charge full)
    {
        var scaling = full.Card.CardScaling;
        // Read before the first change, so that the card can return to it: from 1 to 0.9 and back.
        var scale = scaling.CurrentScale.X;
        scaling.ForceSetScale(Punched * scale, PunchSpeed);
        CallLater(
            () =>
            {
                if (full.IsRunning && scaling != null)
                    scaling.ForceSetScale(scale, PunchSpeed);
            },
            PunchTime
        );
    }

    static void Play(CardInfo card)
    {
        if (RaycastInputController.ins is { } input)
            input.ForcePlayCurrentCard();
        else
            PlayableCardsController.Instance?.Play(card);
    }

    /// <summary>
    /// The move names its card either by value or by id, and the charge is compared in the same
    /// way. Another card than the charged one gets nothing. Whether the charge still runs is not
    /// asked, since letting go has usually stopped it by then.
    /// </summary>
    JObject? GetSpecialMomentArg(GameStore.MoveActionInput input) =>
        triggers.Count > 0 && charge is { Countdown: <= 0 } full && (input.isCardVal ? full.Info.val : full.Info.id) == input.card
            ? new() { ["moment_id"] = full.Item.id }
            : null;
}
