/*
 * Keeps one DominoTile for each tile in the player's hand and turns drags and taps into moves.
 * Change matches the tiles to the state and ends in Allow, which marks what can be laid and starts
 * a draw or a pass if nothing can. The listeners from WhenEnabled, and Step for a press on the
 * line, lead either to Choose, which lifts a tile and shows its places, or to Lay, which plays it.
 * Lay locks the hand, and the next Change opens it again if it is still the player's turn.
 */
using System.Numerics;
using Quorzel.Rules.Dominoes;

namespace Quorzel.Games.Dominoes;

/// <summary>The player's own tiles. They are dragged to an end of the line, or tapped twice; one tap shows where a tile may go.</summary>
public sealed class TilesController : StateWidget
{
    /// <summary>
    /// Near is how close to an end a carried tile must be, BeforePass is in seconds, and Rise is
    /// how far a chosen tile is lifted.
    /// </summary>
    const float Near = 2,
        BeforePass = 0.5f,
        Rise = 0.3f;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:hs:player_turn", "change:gs:chain"];

    readonly Template template = new("Tile", DominoTile.Build);
    readonly Dictionary<int, DominoTile> tiles = [];
    /// <summary>
    /// The lifted tile, if any. A press on a fitting end of the line lays it.
    /// </summary>
    DominoTile? chosen;
    /// <summary>
    /// The end whose preview a drag has shown last, kept so that previews change only when the end
    /// does.
    /// </summary>
    ChainEnd? near;
    Routine? passing;

    public required TileRows rows { get; init; }

    [ReturnsAlive]
    static DominoesTilePlacementController Line => DominoesTilePlacementController.PlacementController!;

    static bool IsMyTurn => GameStore.InState("in_hand") && GameStore.IsMyTurn();

    public override void Change()
    {
        var hand = GameStore.IAmPlaying() ? DominoesHelper.TilesOf(GameStore.GetMyIndex()) : [];
        // Copied to an array because Remove takes entries out of the dictionary.
        foreach (var id in tiles.Keys.Except(hand.Select(tile => tile.Id)).ToArray())
            Remove(id);
        // Comes before new tiles are made, so that they enter rows already sized for the whole
        // hand.
        rows.Arrange(hand.Count);
        // More than three new tiles at once count as a deal: seven into an empty hand play this
        // sound, one drawn tile doesn't.
        if (hand.Count > tiles.Count + 3)
            DominoesHelper.PlaySound("tiles_reveal_2");
        foreach (var held in hand)
        {
            if (tiles.TryGetValue(held.Id, out var known))
            {
                // The numbers are dealt anew with each round.
                known.Show(held);
                continue;
            }
            if (tiles.Count > 0 && IsMyTurn)
                DominoesHelper.PlaySound("tile_added_to_stack");
            // The count grows with each tile added, so the eleventh, made while ten are held, is
            // the first to go to the second row.
            var tile = template.Create(rows.RowOfNext(tiles.Count)).Get<DominoTile>()!;
            tile.Object.Name = $"Tile{held.Face?.High}-{held.Face?.Low}";
            tile.Show(held);
            tiles.Add(held.Id, tile);
        }
        Allow();
    }

    protected override void Restore()
    {
        foreach (var id in tiles.Keys.ToArray())
            Remove(id);
        base.Restore();
    }

    protected override void WhenEnabled()
    {
        Listen(PlayableElementsController.OnSelectedElementMove, Dragged);
        Listen(PlayableElementsController.OnSelectionRelease, Released);
        Listen(PlayableElementsController.OnSelectionReturned, Returned);
        Listen(PlayableElementsController.OnElementTappedOnce, TappedOnce);
        Listen(PlayableElementsController.OnElementDoubleTapped, DoubleTapped);
        // Unlike the other listeners this one gives an answer: true once the tile has been laid,
        // false if it stays in hand.
        Listen(PlayableElementsController.ElementDisconnectValidation, ValidateTileDisconnection);
        base.WhenEnabled();
    }

    protected override void Step()
    {
        if (
            chosen != null
            && Pointer.WentDown
            && RaycastInputController.CanRaycast("")
            && Line.EndAt(Pointer.WorldPosition) is { } end
            && Fits(chosen, end)
        )
            Lay(chosen, end);
    }

    void Remove(int id)
    {
        if (tiles.Remove(id, out var tile) && tile != null)
        {
            // The rows' controller is told while the object still exists, so that it can let go of
            // it.
            PlayableElementsController.OnElementDestroyedExternally(tile.Object);
            tile.Object.Destroy();
        }
    }

    /// <summary>Shows what can be laid. Whoever can lay nothing draws, or passes after a moment.</summary>
    void Allow()
    {
        // Any change of the state drops the choice and a waiting pass, since both may rest on an
        // older line or turn.
        Choose(null);
        passing?.Stop();
        rows.Enable(IsMyTurn);
        // The highest double in hand goes into every CanLay below. Without a double it is the
        // default face.
        var highest = tiles
            .Values.Select(tile => tile.Info.Face!.Value)
            .Where(face => face.IsDouble)
            .OrderBy(face => face.High)
            .LastOrDefault();
        foreach (var tile in tiles.Values)
            tile.Allow(IsMyTurn && DominoesHelper.CanLay(tile.Info.Face!.Value, highest));

        // Reads what Allow has just set on the tiles, so it must follow that loop. An empty hand
        // is never stuck.
        var isStuck = IsMyTurn && tiles.Count > 0 && !tiles.Values.Any(tile => tile.IsValidPlay);
        // Only a table of two draws. With more players, or an empty boneyard, the turn is passed.
        var canDraw = isStuck && GameStore.GetNumPlayers() == 2 && DominoesHelper.Boneyard().Count > 0;
        DominoesBoneyard.Show(canDraw);
        if (isStuck && !canDraw)
            passing = StartRoutine(Pass());
    }

    static IEnumerator<Wait> Pass()
    {
        yield return Wait.Seconds(BeforePass);
        DominoesActions.Pass();
    }

    /// <summary>
    /// On an empty line any tile fits. With 3 and 5 open, the tile 5-2 fits at the right end only.
    /// </summary>
    static bool Fits(DominoTile tile, ChainEnd end) =>
        DominoesHelper.Ends() is not var (left, right) || tile.Info.Face!.Value.Has(end == ChainEnd.Left ? left : right);

    /// <summary>Where both ends will do, shows which one the tile is held near.</summary>
    void Dragged(SceneObject element, Vector3 pointer)
    {
        // A tile that fits one end only, or an empty line, leaves no question, so the previews
        // stay as they are.
        if (
            element.Get<DominoTile>() is not { IsValidPlay: true } tile
            || DominoesHelper.Ends() is null
            || !Fits(tile, ChainEnd.Left)
            || !Fits(tile, ChainEnd.Right)
        )
            return;
        var end = Line.EndAt(element.Transform.Position, Near);
        if (end == near)
            return;
        near = end;
        Line.HidePreviews();
        if (end is not null)
            Line.ShowPreviews(tile.Info.Face!.Value, end);
    }

    void Released(SceneObject element)
    {
        var tile = element.Get<DominoTile>();
        // A tile that can't be laid makes the whole hand beckon, and the line below then clears
        // any choice.
        if (tile is { IsValidPlay: false })
        {
            foreach (var other in tiles.Values)
                other.Beckon();
        }
        // Letting go of the tile that is already chosen puts it down again.
        Choose(tile != null && tile.IsValidPlay && tile != chosen ? tile : null);
    }

    /// <summary>What was shown while it was held is gone, unless it has been chosen.</summary>
    void Returned(SceneObject element)
    {
        if (chosen == null)
            Choose(null);
    }

    static void TappedOnce(SceneObject element)
    {
        if (element.Get<DominoTile>() is { IsValidPlay: true })
            RaycastInputController.OnTappedOnce.Raise();
    }

    void DoubleTapped(SceneObject element)
    {
        if (element.Get<DominoTile>() is not { IsValidPlay: true } tile)
            return;
        // With 4 and 6 open, the tile 4-6 is only chosen. With 4 at both ends, or an empty line,
        // it goes to the right at once.
        var (left, right) = (Fits(tile, ChainEnd.Left), Fits(tile, ChainEnd.Right));
        // Where both ends will do, the player says which.
        if (left && right && DominoesHelper.Ends() is var (one, other) && one != other)
            Choose(tile);
        else
            Lay(tile, right ? ChainEnd.Right : ChainEnd.Left);
    }

    /// <summary>A tile was let go outside the row.</summary>
    bool ValidateTileDisconnection(SceneObject element)
    {
        if (element.Get<DominoTile>() is not { IsValidPlay: true } tile)
            return false;
        var (left, right) = (Fits(tile, ChainEnd.Left), Fits(tile, ChainEnd.Right));
        // The end is settled if just one fits or the line is empty. Otherwise the place where the
        // tile was let go decides.
        var isClear = left != right || DominoesHelper.Ends() is null;
        var end = isClear ? (left ? ChainEnd.Left : ChainEnd.Right) : Line.EndAt(element.Transform.Position, Near);
        // Let go too far from either end, the tile returns to its row but stays chosen, so a press
        // on an end can still lay it.
        if (end is null)
        {
            Choose(tile);
            DominoesHelper.PlaySound("valid_tile_0");
            return false;
        }
        Lay(tile, end.Value);
        return true;
    }

    void Lay(DominoTile tile, ChainEnd end)
    {
        // Read now, because Remove destroys the tile further down.
        var (face, from) = (tile.Info.Face!.Value, tile.Transform.Position);
        var direction =
            DominoesHelper.Ends() is null ? "center"
            : end == ChainEnd.Left ? "left"
            : "right";
        // Clears the choice while the tile still exists. The row and the other tiles are then shut
        // off, so that no second move can be made before the state changes.
        Choose(null);
        rows.Enable(false);
        Remove(tile.Info.Id);
        foreach (var other in tiles.Values)
            other.Allow(false);
        Line.Lay(face, end, from);
        DominoesActions.PlayTile(face, direction);
    }

    /// <summary>Lifts a tile, and shows where it may go.</summary>
    void Choose(DominoTile? tile)
    {
        // The old tile sinks before the new one rises. Forgetting the near end as well lets the
        // next drag show its preview afresh.
        if (chosen != null)
            Lift(chosen, 0);
        (chosen, near) = (tile, null);
        Line.HidePreviews();
        if (tile == null)
            return;
        Lift(tile, Rise);
        Line.ShowPreviews(tile.Info.Face!.Value);
    }

    static void Lift(DominoTile tile, float height)
    {
        // Moves the parts and not the tile itself. The face goes to the full height and the other
        // parts stay 0.08 lower: at 0.3 they reach 0.22.
        foreach (var part in tile.Object.Children)
            part.Transform.LocalMoveYTo(height - (part == tile.Face.Object ? 0 : 0.08f), 0.2).Ease(Ease.OutCubic);
    }
}
