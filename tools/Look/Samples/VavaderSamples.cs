using Quorzel.Look;

[assembly: Samples<VavaderSamples>]

namespace Quorzel.Look;

/// <summary>The whole table of Vavader, in the moments that matter.</summary>
sealed class VavaderSamples : ISamples
{
    static readonly int[] dealt = [12, 11, 10, 8, 6, 25, 22, 16, 37, 33, 51, 47, 44];

    public static Dictionary<string, Action> All => new()
    {
        ["vavader_bidding"] = () => AskFor("""{"next_bidder":0,"finished_bidding":[false,false,false,false],"bid":7,"bidder":3,"tarneeb":null}"""),
        ["vavader_trump"] = () => AskFor("""{"next_bidder":0,"bid":9,"bidder":0,"tarneeb":null}"""),
        ["vavader_trick"] = ShowTrick,
    };

    public static void ShowTrick() => new TableSample().Open();

    static void AskFor(string hand) => new TableSample { State = """{"state":"hand_more"}""", Hand = hand, Mine = dealt, Closed = 13, Trick = [] }.Open();
}
