using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.TrixComplex>(Colour = 0xFF7E1523)]
[assembly: GameModule<Quorzel.TrixComplexPartner>(Colour = 0xFF7E1523)]

namespace Quorzel;

/// <summary>A kingdom has two hands: all that costs at once, and the rows.</summary>
public class TrixComplex : Trix;

public class TrixComplexPartner : TrixComplex
{
    protected override bool ShowsTwos => true;

    public override JObject? PlayerHandScore(int playerIndex) => TrixTeams.ScoreOf(playerIndex);

    protected override List<JToken> Row(JToken hand, int index) => TeamRow(hand, index);
}
