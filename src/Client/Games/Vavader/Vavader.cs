using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Vavader>]

namespace Quorzel;

/// <summary>Two pairs of partners; the highest bidder names the trump.</summary>
public partial class Vavader : Game
{
    public override bool ShouldHavePreDrop() => true;

    public override List<List<JToken>> GetRoundScores() => [];
}
