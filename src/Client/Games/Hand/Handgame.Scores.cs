using Newtonsoft.Json.Linq;

namespace Quorzel;

public partial class Handgame
{
    public override bool IsWonByFewest => true;

    /// <summary>The fewest points lead.</summary>
    public override JObject ScoresInfo(JArray scores)
    {
        var values = scores.Select(static score => (int)score).ToList();
        return values.Distinct().Skip(1).Any() ? new JObject { ["min"] = values.Max(), ["max"] = values.Min() } : [];
    }
}
