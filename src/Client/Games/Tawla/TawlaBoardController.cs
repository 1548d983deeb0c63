using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Knows all pawns and cells of the table, and what the state says of them.</summary>
sealed class TawlaBoardController : StateWidget
{
    const int FirstBlack = 15;

    static readonly PerRun<TawlaBoardController?> latest = new(() => null);

    protected override string[] events => [];

    [ReturnsAlive]
    public static TawlaBoardController ins => latest.Value!;

    public static string State => GameStore.Read("state").ToText();

    /// <summary>By id.</summary>
    public required IReadOnlyList<TawlaPawnController> pawns { get; init; }

    /// <summary>In the order in which they lie on the screen.</summary>
    public required IReadOnlyList<TawlaCellController> places { get; init; }

    /// <summary>The player's own first.</summary>
    public required IReadOnlyList<TawlaSheeshbeeshGraveyard> graveyard { get; init; }

    /// <summary>Lies under the selected pawn.</summary>
    public required SceneObject pawnRing { get; init; }

    public required SceneObject wrongPawnObj { get; init; }

    /// <summary>By the index that the state knows them by.</summary>
    public IReadOnlyDictionary<int, TawlaCellController> cells { get; private set; } = new Dictionary<int, TawlaCellController>();

    /// <summary>The board is seen from seat 0.</summary>
    static bool isItUIIndex0 => !GameStore.IAmPlaying() || GameStore.GetMyIndex() == 0;

    public static bool IsValidRoll() => Flag("valid_roll");

    public static bool IsAnimtionTurn() => Flag("animation");

    public static bool IsSecondAnimtionTurn() => Flag("second_animation");

    /// <summary>The player may choose a pawn, as far as the dice are concerned.</summary>
    public static bool CanMove => GameStore.InState("in_hand") && GameStore.IsMyTurn() && !IsValidRoll() && !IsAnimtionTurn();

    public static bool IsItMyPawn(int pawnId) => GameStore.GetMyIndex() == 0 == pawnId < FirstBlack;

    /// <summary>None if nothing may move from there.</summary>
    public static JArray? GetValidMoves(int cellIndex) =>
        Sources()
            .FirstOrDefault(source =>
                int.TryParse(source["cell_index"].ToText(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var index)
                && index == cellIndex
            )
            ?["cell_valid_moves"] as JArray;

    /// <summary>While taken pawns wait, nothing else may move.</summary>
    public static JArray? GetValidMovesFromGraveyard() => Sources().FirstOrDefault()?["cell_valid_moves"] as JArray;

    public static Sprite? GetLargePawnSprite(int pawnId) => Picture(pawnId >= FirstBlack ? "pawn-black" : "pawn-white");

    public static Sprite? GetSmallPawnSprite(int cellIndex) => Picture(cellIndex == 0 ? "pawn-black-small" : "pawn-white-small");

    public static Sprite? Picture(string name) => Resources.Load<Sprite>("Tawla/" + name);

    public void ShowDestinationsCells(JArray? moves)
    {
        TunrOffAllDestinationsIndicators();
        foreach (var move in moves ?? [])
            cells[(int)move["destination"]!].SetValidDestination(true);
    }

    public void TunrOffAllDestinationsIndicators()
    {
        foreach (var cell in places)
            cell.SetValidDestination(false);
    }

    public void EnableAllSourcesIndicators(bool value)
    {
        foreach (var cell in places)
            cell.EnableValidSourceIndicator(value);
    }

    public void EnableGravyardSourceIndicator(bool value) => graveyard[0].EnableAllSourcesIndeicators(value);

    public void SetPawnRingToCell(int pawnId) => LayUnder(pawnRing, pawnId);

    public void EnablePawnRing(bool value) => pawnRing.SetActive(value);

    public void SetWrongPawnSelected(int pawnId)
    {
        // Its motion begins anew.
        wrongPawnObj.SetActive(false);
        LayUnder(wrongPawnObj, pawnId);
    }

    /// <summary>Puts a mark under a pawn, with which it moves.</summary>
    public void LayUnder(SceneObject mark, int pawnId)
    {
        var pawn = pawns[pawnId];
        mark.SetParent(pawn.Object, keepWorldPose: false);
        mark.Transform.AnchoredPosition = default;
        mark.Get<SpriteRenderer>()!.SortingOrder = pawn.Order - 1;
        mark.SetActive(true);
    }

    public override void Change() { }

    /// <summary>The player may sit elsewhere now.</summary>
    protected override void Restore()
    {
        var numbered = new Dictionary<int, TawlaCellController>();
        for (var place = 0; place < places.Count; place++)
        {
            var index = isItUIIndex0 ? place : places.Count - 1 - place;
            places[place].Init(index, isItUpper: place <= places.Count / 2 - 1);
            numbered[index] = places[place];
        }
        cells = numbered;
        for (var place = 0; place < graveyard.Count; place++)
        {
            graveyard[place].Init(isItUIIndex0 ? place : 1 - place);
            graveyard[place].Object.SetActive(GameStore.IsTawlaSheeshbeesh());
        }
    }

    protected override void WhenCreated() => latest.Value = this;

    static IEnumerable<JToken> Sources() => GameStore.Read("valid_moves") as JArray ?? [];

    static bool Flag(string key) => GameStore.Read(key) is JValue { Value: true };
}
