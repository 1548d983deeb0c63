/*
 * Turns the card this player has thrown into one call to ZadezuzaActions. When the turn changes,
 * OnPlayerTurnChange drops whatever was still being asked and collects the card's actions. If a
 * single marble can act, it goes straight to Act; otherwise Offer marks the candidates and stores
 * in choose what a tap will do. Step finds the tapped marble and runs choose. Act may then ask for
 * a number of steps or, through ActWithOther, call Offer again for a second marble. Send clears
 * choose, so further taps do nothing until marbles are offered again.
 */
using System.Globalization;
using System.Numerics;
using Quorzel.Games.Cards;
using Quorzel.Haptics;
using Quorzel.NewEdge.GameState;
using Quorzel.Rules.Zadezuza;

namespace Quorzel.Games.Zadezuza;

/// <summary>Lets the player choose what the thrown card does: which marble, how far, and the other marble if it takes two.</summary>
sealed class ZadezuzaMarbleSelector : EngineStateBehaviour
{
    const float SelectionRadius = 0.4f;

    /// <summary>
    /// Holds just the actions that name a marble, which is why later code may read id!.Value. Empty
    /// outside the player's own move.
    /// </summary>
    ZadezuzaValidPawnAction[] actions = [];

    /// <summary>What a tap on a glowing marble does.</summary>
    Action<ZadezuzaMarble>? choose;

    public required ZadezuzaAdjacentMarblesSelector adjacentMarblesSelector { get; init; }

    static ZadezuzaManager Board => ZadezuzaManager.Instance;

    [KeyChangeEvent("change:gs:hs:player_turn")]
    public void OnPlayerTurnChange()
    {
        // Runs before the checks, so that an old offer disappears even when the turn has passed to
        // someone else.
        Reset();
        if (!GameStore.IsMyTurn() || !ZadezuzaHelper.HasThrown || CardsHelper.GetFireStack() is not [.., { val: { } } card])
            return;
        var all = ZadezuzaValidator.ActionsFor(card.val);
        actions = [.. all.Where(action => action.id is not null)];
        // Looks in all rather than in actions, because the filter above drops every action without
        // an id.
        if (all.Any(action => action.action == ZadezuzaValidator.BurnNextActionId))
            AskWhetherToBurn();
        else
            OfferMarbles();
    }

    protected override void Restore()
    {
        base.Restore();
        // What asks the player comes after the board when a table is set up.
        NextFrameCalls.Add(this, OnPlayerTurnChange, withPriority: false);
    }

    protected override void Step()
    {
        // With choose null nothing is on offer. A tap that HitTest finds something under is left
        // to that element and does not reach the marbles.
        if (choose is null || !Pointer.WentDown || HitTest.Top(Pointer.Position) is not null)
            return;
        // The steps popup can still be open here, since choose stays set while it asks. A tap on
        // the board may therefore pick a different marble instead.
        ZadezuzaActionsPopup.Close(force: false);
        var point = new Vector2(Pointer.WorldPosition.X, Pointer.WorldPosition.Y);
        // The nearest selectable marble wins: of two at 0.3 and 0.38 the first is taken, and one
        // at 0.5 is out of reach. MinBy gives null when none is near enough.
        var marble = Board.Marbles.Where(marble => marble.selectable && DistanceTo(marble) <= SelectionRadius).MinBy(DistanceTo);
        if (marble == null)
            adjacentMarblesSelector.Hide();
        else
            OnMarbleClicked(marble);

        float DistanceTo(ZadezuzaMarble marble) => Vector2.Distance(new(marble.Transform.Position.X, marble.Transform.Position.Y), point);
    }

    void Reset()
    {
        (choose, actions) = (null, []);
        adjacentMarblesSelector.Hide();
        // Forced, because the burn question is shown as not dismissible and would otherwise
        // outlive its turn.
        ZadezuzaActionsPopup.Close(force: true);
        foreach (var marble in Board.Marbles)
            marble.DisableActions();
    }

    void OnMarbleClicked(ZadezuzaMarble marble)
    {
        var touching = Touching(marble);
        // The picked callback reads choose only when the player picks, and by then Send or Reset
        // may have cleared it, hence the null check. In the other branch Step has just checked it.
        if (touching.Length > 1)
            adjacentMarblesSelector.Show(touching, picked => choose?.Invoke(picked));
        else
            choose!(marble);
        QuorzelHaptics.Vibrate(TapticFeedbackType.SelectionFeedback);
        ZadezuzaHelper.PlaySound("MarbleSelectionEnable");
    }

    /// <summary>A tap may have meant any of those that stand side by side.</summary>
    static ZadezuzaMarble[] Touching(ZadezuzaMarble marble)
    {
        var cell = marble.CurrentPos;
        // A negative position means the marble is in its base, where cell numbers say nothing
        // about neighbours.
        if (cell < 0)
            return [marble];
        // Looks one cell to each side and, where that is empty, two cells to the other side, so
        // that an end marble of a row of three finds both others. With marbles on 10, 11 and 12 a
        // tap on 10 finds 9 empty and takes 12, then takes 11.
        var sides = new[]
        {
            Board.MarbleOn(cell - 1).OrNull() ?? Board.MarbleOn(cell + 2),
            Board.MarbleOn(cell + 1).OrNull() ?? Board.MarbleOn(cell - 2),
        };
        return
        [
            .. sides
                .OfType<ZadezuzaMarble>()
                .Where(other => other.selectable && other.CurrentPos > 0)
                .Append(marble)
                .Distinct()
                .OrderByDescending(other => other.CurrentPos),
        ];
    }

    /// <summary>
    /// Cannot be dismissed: choose is still null at this point, so no tap on the board could bring
    /// the choice back. Moving is an option only if some marble can act.
    /// </summary>
    void AskWhetherToBurn()
    {
        List<(string, Action)> options =
        [
            (I18n.T("games.zadezuza.burn_next_player_card"), () => Send(ZadezuzaActions.BurnNextPlayersCard)),
        ];
        if (actions.Length > 0)
            options.Add((I18n.T("games.zadezuza.move_10_steps"), OfferMarbles));
        ZadezuzaActionsPopup.Show("games.zadezuza.choose_your_action", options, dismissible: false);
    }

    void OfferMarbles()
    {
        // No actions means nothing is asked. Ids serve as indexes into Board.Marbles, and the
        // first action's kind picks the prompt for all of them.
        if (actions.Length == 1)
            Act(Board.Marbles[actions[0].id!.Value]);
        else if (actions.Length > 1)
            Offer(
                actions.Select(action => action.id!.Value),
                Act,
                actions[0].action == ZadezuzaValidator.SwitchActionId
                    ? "games.zadezuza.choose_your_marble_to_switch"
                    : "games.zadezuza.choose_marble"
            );
    }

    void Offer(IEnumerable<int> marbles, Action<ZadezuzaMarble> then, string prompt)
    {
        // Each call replaces the previous offer completely, both choose and the selectable
        // marbles. That is how the choice of a second marble takes over from that of the first.
        var offered = marbles.ToHashSet();
        choose = then;
        foreach (var marble in Board.Marbles)
        {
            if (offered.Contains(marble.PawnId))
                marble.SetAsSelectable();
            else
                marble.DisableActions();
        }
        ZadezuzaTextPrompt.Hide();
        ZadezuzaTextPrompt.Show(prompt, shouldStay: true);
    }

    void Act(ZadezuzaMarble marble)
    {
        // First throws if the marble has no action, so Act must be given only marbles whose ids
        // are in actions, as OfferMarbles does.
        var (id, action) = (marble.PawnId, actions.First(action => action.id == marble.PawnId));
        var options = action.options ?? [];
        if (action.action == ZadezuzaValidator.DownActionId)
            Send(() => ZadezuzaActions.SummonPawn(id));
        else if (action.action == ZadezuzaValidator.SwitchActionId)
            ActWithOther(
                [.. options.Select(option => option.id)],
                other => ZadezuzaActions.Switch(id, other),
                "games.zadezuza.choose_a_marble_to_switch_with"
            );
        else if (CardsHelper.GetFireStack() is [.., var card] && CardsHelper.GetRealValue(card) == ZadezuzaRules.Seven)
            AskForSteps([.. Enumerable.Range(1, ZadezuzaRules.Seven).Where(steps => OthersFor(steps).Length > 0 || IsWhole(steps))], Split);
        else
            AskForSteps([.. options.Select(option => option.steps ?? 0).Order()], steps => Send(() => ZadezuzaActions.MovePawn(id, steps)));

        bool IsWhole(int steps) => steps == ZadezuzaRules.Seven && options.Any(option => option.id == id);

        // The marbles that can take what is left of a seven. An option of 3 steps for another
        // marble makes 4 a valid count for this one, since 7 - 4 = 3; the full 7 is offered when
        // the marble has an option of its own.
        int[] OthersFor(int steps) =>
            [.. options.Where(option => option.id != id && option.steps == ZadezuzaRules.Seven - steps).Select(option => option.id)];

        void Split(int steps)
        {
            var others = OthersFor(steps);
            if (IsWhole(steps))
                Send(() => ZadezuzaActions.MovePawn(id, steps));
            // The partner is helped only once the player's own marbles are home, and the other one brings that about.
            else if (
                others.Length == 1
                && !IsMine(marble)
                && !Board.Marbles.Where(IsMine).All(static mine => MarbleBoard.IsLane(mine.CurrentPos))
            )
                Send(() => ZadezuzaActions.MoveTwoPawns(others[0], id, steps));
            else
            {
                Object.Get<ZadezuzaPathHighlighter>()?.ShowSplit(marble, steps, others);
                // The last argument of MoveTwoPawns counts the steps of the second marble named.
                // With 4 chosen here, the usual call sends this marble, the other one and 3; the
                // call above names the other marble first, so it sends this one second with 4.
                ActWithOther(
                    others,
                    other => ZadezuzaActions.MoveTwoPawns(id, other, ZadezuzaRules.Seven - steps),
                    "games.zadezuza.choose_other_marble_to_move"
                );
            }
        }
    }

    static bool IsMine(ZadezuzaMarble marble) => marble.PlayerId == GameStore.GetMyIndex();

    /// <summary>Where there is a choice, the player makes it.</summary>
    static void AskForSteps(int[] counts, Action<int> then)
    {
        if (counts.Length == 1)
            then(counts[0]);
        else
            ZadezuzaActionsPopup.Show(
                "games.zadezuza.choose_steps",
                [.. counts.Select(steps => (steps.ToString(CultureInfo.InvariantCulture), (Action)(() => then(steps))))],
                dismissible: true
            );
    }

    void ActWithOther(int[] others, Action<int> send, string prompt)
    {
        // A lone candidate is sent without asking. Otherwise the next tap picks the partner,
        // because Offer replaces choose.
        if (others.Length == 1)
            Send(() => send(others[0]));
        else
            Offer(others, other => Send(() => send(other.PawnId)), prompt);
    }

    /// <summary>Until the turn goes on, nothing else can be chosen.</summary>
    void Send(Action send)
    {
        // Cleared before sending, so that a second tap cannot send another move for the same card.
        choose = null;
        ZadezuzaTextPrompt.Hide();
        send();
    }
}
