/*
 * Mirrors the game state in stones kept by tile id, so that one object serves a tile from boneyard
 * to hand to line. Each event runs Change, which drops stones the state no longer holds, hands the
 * rest to Boneyard, Hand and Line, and then works out whether the player must draw or pass. Lay
 * runs ahead of the state: it sends the move and shifts the stone at once, and a later Change
 * finds that stone by its id.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Dominoes;

namespace Quorzel.Games.Dominoes;

/// <summary>
/// Puts every tile of the older table where the state has it: into the player's hand, the boneyard or the line. A tile that has
/// come elsewhere glides there.
/// </summary>
sealed class StonesController : StateWidget
{
    /// <summary>
    /// In seconds.
    /// </summary>
    const double BeforePass = 0.5;
    const float Landing = 0.62f;

    /// <summary>
    /// Keyed by tile id. Tiles of the boneyard and the line are in here too, not just the player's
    /// own.
    /// </summary>
    readonly Dictionary<int, StoneController> stones = [];
    Routine? passing;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:hs:player_turn", "change:gs:chain"];

    public required StonesContainer Line { get; init; }
    public required PlayerStonesDrawer Hand { get; init; }
    public required StonesBoneyardDrawer Boneyard { get; init; }

    static bool IsMyTurn => GameStore.InState("in_hand") && GameStore.IsMyTurn();

    public override void Change()
    {
        var held = GameStore.IAmPlaying() ? DominoesHelper.TilesOf(GameStore.GetMyIndex()) : [];
        var drawer = GameStore.GetNumPlayers() == 2 ? DominoesHelper.Boneyard() : [];
        // Each entry of the table is a tile id followed by the number of its face, in the order of
        // play.
        var played = (GameStore.Read("hs.stacks.table") as JArray ?? [])
            .Select(entry => new PlayerTile((int)entry[0]!, DominoesHelper.FaceOf((int)entry[1]!)))
            .ToList();
        // The ids are copied to an array first, because the loop removes entries from the
        // dictionary it reads.
        foreach (var gone in stones.Keys.Except([.. held.Select(tile => tile.Id), .. drawer, .. played.Select(tile => tile.Id)]).ToArray())
        {
            stones[gone].Object.Destroy();
            stones.Remove(gone);
        }

        Boneyard.Hold([.. drawer.Select(id => Get(id, Vector2.Zero))]);
        foreach (var tile in held)
            Get(tile.Id, Vector2.Zero).tile.Show(tile);
        // The loop above has built a stone for each held tile, so the direct lookup can't miss.
        Hand.Hold([.. held.Select(tile => stones[tile.Id])]);
        LayLine(played);
        MyTurn();
    }

    /// <summary>Lays a tile before the server knows of it.</summary>
    public void Lay(StoneController stone, ChainEnd? end)
    {
        // No second tile can be marked as playable while the answer is awaited, and a pass that is
        // still waiting must not follow the move.
        Hand.MarkValid(isMyTurn: false);
        passing?.Stop();
        DominoesActions.PlayTile(
            stone.Face!.Value,
            end switch
            {
                null => "center",
                ChainEnd.Left => "left",
                _ => "right",
            }
        );
        Hand.Let(stone);
        Line.Lay(stone, end);
    }

    protected override void Restore()
    {
        // The dictionary is emptied along with the objects, so the next Change builds new stones
        // and never touches a destroyed one.
        foreach (var stone in stones.Values)
            stone.Object.DestroyNow();
        stones.Clear();
        Hand.Hold([]);
        Boneyard.Enable(false);
        base.Restore();
    }

    void LayLine(List<PlayerTile> played)
    {
        var chain = DominoesHelper.Chain();
        // A stone first seen in the line starts at the seat whose turn it was before this change.
        // Without a valid seat it starts at the middle of the table.
        var from =
            GameStore.ReadOld("hs.player_turn") is JValue { Type: JTokenType.Integer } seat && (int)seat >= 0
                ? TableLayout.Current.Seats[GameStore.MapIndexToUIIndex((int)seat)].Middle / TableLayout.UnitsInWorld
                : Vector2.Zero;
        // The chain gives the halves as they lie, while a face has the lower number first: (5, 2)
        // is looked up as 2-5.
        var line = chain
            .Select(pips => played.Find(tile => tile.Face == new Tile(Math.Min(pips.A, pips.B), Math.Max(pips.A, pips.B))))
            .Where(tile => tile.Face is not null)
            .ToList();
        // If chain and table disagree, some tile wasn't found. The line then stays as it is until
        // a later change brings both into step.
        if (line.Count != chain.Count)
            return;
        // Must be asked before Get builds the missing stones. A tile from the player's own hand
        // has a stone already, so it makes no sound here.
        var isNew = line.Exists(tile => !stones.ContainsKey(tile.Id));
        foreach (var tile in line)
        {
            var stone = Get(tile.Id, from);
            stone.Object.SetActive(true);
            stone.tile.Show(tile);
            stone.tile.Allow(true);
        }
        // The third argument is the place in the chain of the tile played first. On an empty line
        // FindIndex gives -1 without looking at played[0], and Max turns that into 0.
        Line.Sort(
            [.. line.Select(tile => stones[tile.Id])],
            chain,
            Math.Max(0, line.FindIndex(tile => tile.Id == played[0].Id)),
            line.Count > 0 ? stones[played[^1].Id] : null
        );
        // The sounds run from 1 to 6: a line of seven tiles plays number 2.
        if (isNew)
            DominoesHelper.PlaySound("play_tile_" + (1 + line.Count % 6));
    }

    StoneController Get(int id, Vector2 from)
    {
        // A known stone stays where it is, so the starting point counts for new stones only.
        if (stones.TryGetValue(id, out var known))
            return known;
        var item = StoneController.Build(id, this);
        Object.Children.Add(item);
        var stone = stones[id] = item.Get<StoneController>()!;
        stone.Place(from, Landing);
        return stone;
    }

    /// <summary>Whoever can lay nothing draws, or passes after a moment.</summary>
    void MyTurn()
    {
        passing?.Stop();
        // MarkValid comes first so that it runs in other players' turns as well. Its answer
        // matters only in the player's own.
        var isStuck = !Hand.MarkValid(IsMyTurn) && IsMyTurn;
        var canDraw = isStuck && GameStore.GetNumPlayers() == 2 && DominoesHelper.Boneyard().Count > 0;
        Boneyard.Enable(canDraw);
        if (isStuck && !canDraw)
            passing = StartRoutine(Pass());
    }

    static IEnumerator<Wait> Pass()
    {
        yield return Wait.Seconds(BeforePass);
        if (GameStore.Exists("chain"))
            GameStore.gameModule?.PlayGameSound("pass", false, 0);
        DominoesActions.Pass();
    }
}
