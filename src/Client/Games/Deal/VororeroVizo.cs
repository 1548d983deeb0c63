using Quorzel.Rules.Deal;
using SkiaSharp;

[assembly: GameModule<Quorzel.VororeroVizo>(Colour = 0xFF5A4A63)]

namespace Quorzel;

/// <summary>With a jail, which costs two turns.</summary>
public sealed class VororeroVizo : DealGame
{
    public override DealRules Rules => DealRules.VororeroVizo;

    public override IReadOnlyDictionary<string, SKColor> Colors => DesignConsts.VororeroVizoColors;

    public override IReadOnlyDictionary<string, SKColor> SetColors => DesignConsts.VororeroVizoSetColors;

    public override string ActionTerms => "ingame.vororerovizo.action.";

    public override string BurnTitle => "vororerovizo.burn_popup.title";
}
