/*
 * Marks the holes and marbles that a card would affect, using the valid actions in the state. Two
 * sources drive it: dragging a card, through the events heard in WhenEnabled, and changes of turn
 * or marbles, through OnTurnChange. Both clear the board and call Highlight, which draws a path
 * for each marble that can move. ShowSplit replaces that picture once the player has chosen how to
 * divide a seven. The field shown records which card is drawn and tells whether there is anything
 * to clear.
 */
using System.Numerics;
using Quorzel.Games.Cards;
using Quorzel.NewEdge.GameState;
using Quorzel.Rules.Zadezuza;

namespace Quorzel.Games.Zadezuza;

/// <summary>Shows on the board where a card would lead: while the player holds it, and once it is thrown until a marble has moved.</summary>
sealed class ZadezuzaPathHighlighter : EngineStateBehaviour
{
    /// <summary>
    /// Null means the board is clear. RemoveAllHighlights returns early on null, so whoever draws
    /// must set this or the marks will stay.
    /// </summary>
    int? shown;

    static ZadezuzaManager Board => ZadezuzaManager.Instance;

    [KeyChangeEvent("change:gs:hs:player_turn", "change:gs:hs:pawns")]
    public void OnTurnChange()
    {
        RemoveAllHighlights();
        if (
            GameStore.IsMyTurn()
            && ZadezuzaHelper.HasThrown
            && CardsHelper.GetFireStack() is [.., { val: { } thrown }]
            && ZadezuzaValidator.ActionsFor(thrown).Length > 0
        )
            Highlight(thrown);
    }

    /// <summary>The player splits a seven: a marble takes so many steps, and one of the others what is left.</summary>
    public void ShowSplit(ZadezuzaMarble first, int steps, IEnumerable<int> others)
    {
        // Kept aside because clearing sets shown to null, and the split must still count as drawn
        // for a later call to remove it.
        var card = shown;
        RemoveAllHighlights();
        shown = card;
        HighlightPath(first, steps, takesAll: false);
        foreach (var other in others)
            HighlightPath(Board.Marbles[other], ZadezuzaRules.Seven - steps, takesAll: false);
    }

    protected override void WhenEnabled()
    {
        Listen(PlayableElementsController.OnSelectedElementMove, HighlightIfValidCard);
        Listen(PlayableElementsController.OnSelectionReturned, OnReleaseCard);
        base.WhenEnabled();
    }

    protected override void Restore()
    {
        base.Restore();
        OnTurnChange();
    }

    void HighlightIfValidCard(SceneObject element, Vector3 pointer)
    {
        // During the player's own move the thrown card's paths stay, whatever else is picked up.
        // The last test avoids redrawing on each movement of the same card.
        if (ZadezuzaHelper.HasThrown && GameStore.IsMyTurn() || element.Get<PlayableCard>()?.cardInfo?.val is not { } card || card == shown)
            return;
        RemoveAllHighlights();
        Highlight(card);
    }

    void OnReleaseCard(SceneObject element)
    {
        if (!(ZadezuzaHelper.HasThrown && GameStore.IsMyTurn()))
            RemoveAllHighlights();
    }

    void Highlight(int card)
    {
        // Set even if no path follows, so that dragging the same card does not repeat the lookup.
        shown = card;
        if ((bool)GameStore.Read("hs.next_should_burn", false) && GameStore.IsMyTurn())
            return;
        var takesAll = ZadezuzaHelper.IsComplex && CardsHelper.IsKing(new(card, 0));
        var actions = ZadezuzaValidator.GetActionForCard(GetTypedKeyValue<ZadezuzaValidAction[]>("player_valid_actions"), card)?.actions
            ?? [];
        foreach (var action in actions.Where(action => action is { id: not null, action: ZadezuzaValidator.MovePawnActionId }))
        {
            // Zero stands for an action without options and draws nothing.
            if (GetSteps(action) is var steps && steps != 0)
                HighlightPath(Board.Marbles[action.id!.Value], steps, takesAll);
        }
    }

    /// <summary>The first choice; of a seven that is split, the most that this marble can take.</summary>
    static int GetSteps(ZadezuzaValidPawnAction action)
    {
        // Example: if only other marbles have options, of 3 and 5 steps, the smallest leaves this
        // one 7 - 3 = 4. With options for itself as well as others it can take all 7. With only
        // its own, or none, the first counts, or 0.
        var options = action.options ?? [];
        return options.All(option => option.id == action.id) ? options.FirstOrDefault()?.steps ?? 0
            : options.Any(option => option.id == action.id) ? ZadezuzaRules.Seven
            : ZadezuzaRules.Seven - options.Min(option => option.steps ?? 0);
    }

    static void HighlightPath(ZadezuzaMarble marble, int steps, bool takesAll)
    {
        var path = MarbleBoard.PathFrom(
            marble.CurrentPos,
            marble.PlayerId,
            ZadezuzaHelper.Seats,
            steps,
            ZadezuzaHelper.IsMineOrPartners(marble.PlayerId)
        );
        foreach (var cell in path)
        {
            if (!Board.Holes.TryGetValue(cell, out var hole))
                continue;
            if (cell == path[^1])
                hole.ShowTarget(marble.PlayerId);
            else
                hole.ShowWay();
            // Normally only a marble on the last cell is marked as captured; with takesAll,
            // marbles on the way are too.
            if (takesAll || cell == path[^1])
                Board.MarbleOn(cell).OrNull()?.ShowCapture(true);
        }
    }

    void RemoveAllHighlights()
    {
        if (shown is null)
            return;
        shown = null;
        foreach (var hole in Board.Holes.Values)
            hole.Clear();
        foreach (var marble in Board.Marbles)
            marble.ShowCapture(false);
    }
}
