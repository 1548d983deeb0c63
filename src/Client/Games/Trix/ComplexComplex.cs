using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.ComplexComplex>(Colour = 0xFF7E1523)]
[assembly: GameModule<Quorzel.ComplexComplexPartner>(Colour = 0xFF7E1523)]

namespace Quorzel;

/// <summary>Each kingdom plays the complex twice.</summary>
public sealed class ComplexComplex : TrixComplex
{
    public override JObject? PlayerHandInfo(int playerIndex) => InfoOf(playerIndex);

    /// <summary>Tells the first from the second.</summary>
    internal static JObject InfoOf(int seat)
    {
        if ((int)GameStore.Read("dealer", -1) != seat)
            return new JObject { ["hand_info"] = "", ["suit"] = "" };
        var number = (GameStore.Read("track_scores")?.Count() ?? 0) % 2 + 1;
        return new JObject { ["hand_info"] = I18n.Ours($"{I18n.TFixer(HandPictures.TermOf("Complex"))} {number}"), ["suit"] = "" };
    }
}

public sealed class ComplexComplexPartner : TrixComplexPartner
{
    public override JObject? PlayerHandInfo(int playerIndex) => ComplexComplex.InfoOf(playerIndex);
}
