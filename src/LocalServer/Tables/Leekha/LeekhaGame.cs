using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Leekha;

namespace Quorzel.LocalServer.Tables.Leekha;

/// <summary>Cards are passed to the right; who loses does so with his partner.</summary>
sealed class LeekhaGame(GameSetup setup) : PenaltyGame(setup)
{
    [ModuleInitializer]
    internal static void Enter() => TableGames.Add("Leekha", setup => new LeekhaGame(setup));

    // The side of the highest score has lost; as on the clients' score sheet, side 1 if both share it.
    protected override IReadOnlyCollection<int> Winners => SeatsOf(SeatsOf(1).Any(seat => Scores[seat] == Scores.Max()) ? 0 : 1);

    protected override int ReceiverOf(int seat) => Next(seat);

    protected override int PointsOf(int seat) => Won[seat].Sum(Penalties.Of);

    protected override IReadOnlyList<Card> Playable(int seat) => Penalties.Playable(HandOf(seat), Led);

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        hand["doubled_cards"] = new JArray();
    }
}
