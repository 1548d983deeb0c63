/*
 * Raises the worth that first melds need each time somebody goes down. WentDown notes what was
 * laid, Needed turns the notes into the next hurdle, and Deal wipes them, so each hand starts
 * again from the least. Without partners everybody shares the first list; with partners each side
 * has its own, by odd or even seat.
 */
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Hand;

/// <summary>Whoever goes down must beat the last one who did; with partners, the best of the other side.</summary>
sealed class DavovGame : HandGame
{
    readonly int least;

    /// <summary>What the first melds of the players were worth, for partners by side.</summary>
    readonly List<int>[] reached =
    [
        [],
        [],
    ];

    DavovGame(GameSetup setup, bool isPartnering, params int[] players)
        : base(setup, isPartnering, players) => least = setup.Number("min_nzool", Enough, Enough, 75);

    [ModuleInitializer]
    internal static new void Enter()
    {
        TableGames.Add("HandDavov", setup => new DavovGame(setup, isPartnering: false, 2, 3, 4));
        TableGames.Add("HandDavovPartnerNew", setup => new DavovGame(setup, isPartnering: true, 4));
    }

    public override void Deal()
    {
        base.Deal();
        foreach (var side in reached)
            side.Clear();
    }

    /// <summary>
    /// After 51 and 60 the next player needs 61. With partners only the other side's best counts,
    /// so a partner's melds never raise one's own hurdle. Without them the last entry counts, which
    /// need not be the highest: laying down all fourteen cards is allowed below the hurdle.
    /// </summary>
    protected override int Needed(int seat)
    {
        var others = reached[IsPartnering ? 1 - seat % 2 : 0];
        return others.Count == 0 ? least : 1 + (IsPartnering ? others.Max() : others[^1]);
    }

    protected override void WentDown(int seat, IReadOnlyList<Card[]> melds) =>
        reached[IsPartnering ? seat % 2 : 0].Add((int)melds.Sum(RulesFor(seat).WorthOf));

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        state["min_nzool"] = least;
        hand["nzools_so_far"] = IsPartnering ? new JArray(reached.Select(side => new JArray(side))) : new JArray(reached[0]);
    }
}
