using Newtonsoft.Json.Linq;
using Quorzel.Rules.Deal;

namespace Quorzel;

/// <summary>What a player has laid down in one colour, as the state says.</summary>
/// <param name="Owner">The real seat.</param>
/// <param name="Cards">Entries of the state, buildings too.</param>
sealed record DealSet(int Owner, string Color, IReadOnlyList<JToken> Cards)
{
    static DealGame Game => DealGame.Current;

    public bool IsMine => Owner == GameStore.GetMyIndex() && GameStore.IAmPlaying();

    /// <summary>The properties among the cards.</summary>
    public List<DealCard> Properties { get; } = [.. Cards.Select(card => DealHand.FaceOf(card)!).Where(face => face.IsProperty)];

    public List<string> Buildings { get; } =
    [.. Cards.Select(card => DealHand.FaceOf(card)!).Where(face => face.IsBuilding).Select(face => face.Name)];

    /// <summary>How many properties complete it.</summary>
    public int Slots => Game.Rules.SlotsOf(Color);

    public bool IsComplete => Properties.Count >= Slots;

    public bool HasJoker => Properties.Exists(face => face.IsJoker);

    public bool HasPlain => Properties.Exists(face => !face.IsJoker);

    /// <summary>For good.</summary>
    public bool IsLocked =>
        GameStore.Read("locked_property") is JArray locked && locked.Any(set => set is JObject && set[$"{Owner}"].ToText() == Color);

    /// <summary>Nobody can take anything from it now.</summary>
    public bool IsShielded => IsLocked || GameStore.ReadFromArray($"locked_assets.{Owner}", 0) is { } shield && (int)shield > 0;

    public int Rent => Game.List.RentFor(Color, Cards.Select(card => DealHand.FaceOf(card)!), IsComplete);

    /// <summary>A rent card of such colours can be charged for it.</summary>
    public bool MayCharge(DealCard rent) =>
        Properties.Count > 0 && rent.Fits(Color) && (Game.Rules.ForcesPayments || HasPlain || Buildings.Count > 0);

    public bool MayBuild(string building) => IsComplete && Game.Rules.MayBuild(building, Color, Buildings);

    /// <summary>In the order in which their colours were laid down.</summary>
    public static List<DealSet> Of(int seat) =>
        seat < 0
            ? []
            :
            [
                .. GameStore
                    .GetStack($"prop_{seat}")
                    .GroupBy(card => card["color"].ToText())
                    .Select(cards => new DealSet(seat, cards.Key, [.. cards]))
                    .Where(set => set.Properties.Count > 0),
            ];

    public static List<DealSet> Mine() => Of(GameStore.GetMyIndex());

    public static List<DealSet> OfOthers() =>
        [.. Enumerable.Range(0, GameStore.GetNumPlayers()).Where(seat => seat != GameStore.GetMyIndex()).SelectMany(Of)];
}
