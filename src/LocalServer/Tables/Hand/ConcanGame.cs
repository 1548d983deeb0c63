using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Melds;

namespace Quorzel.LocalServer.Tables.Hand;

/// <summary>
/// In the last round everybody is asked whether to try for a concan: one meld of ten or eleven cards and one of three or four,
/// laid down at once. Whoever declares it goes out with nothing else. For one that is made the others pay double; for one that
/// is missed its player does.
/// </summary>
sealed partial class ConcanGame : HandGame
{
    const int UsualLeast = 71;

    static readonly HandRules declared = new() { HasDeclared = true };

    readonly int least;
    readonly bool?[] declarations;

    /// <summary>Whoever went down last did so with a run among the melds.</summary>
    bool hasRun;

    ConcanGame(GameSetup setup)
        : base(setup, isPartnering: false, 2, 3, 4)
    {
        least = setup.Number("min_nzool", UsualLeast, Enough, UsualLeast);
        declarations = new bool?[Seats];
    }

    [ModuleInitializer]
    internal static new void Enter() => TableGames.Add("Concan", setup => new ConcanGame(setup));

    /// <summary>A quick game has only the last round.</summary>
    protected override int RoundDealt => Setup.Quick ? Rounds - 1 : base.RoundDealt;

    bool IsLastRound => RoundDealt == Rounds - 1;

    public override void Deal()
    {
        base.Deal();
        Array.Clear(declarations);
    }

    public override Outcome Act(int seat, JObject action)
    {
        if ((string?)action["action"] is not ("concan_declaration" or "concan_pass"))
            return base.Act(seat, action);
        if (!IsAsked(seat))
            return Outcome.Ignored;
        declarations[seat] = (string?)action["action"] == "concan_declaration";
        return Outcome.Done;
    }

    protected override MeldRules RulesFor(int seat) => HasDeclared(seat) ? declared : base.RulesFor(seat);

    protected override int Needed(int seat) => least;

    protected override bool MustLayTaken(int seat) => !HasDeclared(seat);

    protected override bool MayLayDown(int seat, IReadOnlyList<Card[]> melds) =>
        HasDeclared(seat) ? melds.Select(meld => meld.Length).Order().ToArray() is [3, 11] or [4, 10] : base.MayLayDown(seat, melds);

    protected override Pile? FreePlace(int seat) =>
        HasDeclared(seat) ? Places[^2..].FirstOrDefault(place => place.Count == 0) : base.FreePlace(seat);

    protected override void WentDown(int seat, IReadOnlyList<Card[]> melds) =>
        hasRun = melds.Any(meld => meld.Where(card => card.Suit != Suit.Jokers).DistinctBy(card => card.Rank).Skip(1).Any());

    protected override void EndHand(int winner)
    {
        var isDouble = winner != Nobody && (HasDeclared(winner) || (IsDownAtOnce && hasRun));
        Pay(winner, isDouble ? 2 : 1, seat => HasDeclared(seat) ? 2 : 1);
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        state["min_nzool"] = least;
        state["concan_event_flag"] = State == TableState.Playing && IsLastRound;
        state["concan_declarations"] = new JArray(declarations);
    }

    bool HasDeclared(int seat) => declarations[seat] == true;

    bool IsAsked(int seat) => State == TableState.Playing && IsLastRound && seat == Turn && declarations[seat] is null;
}
