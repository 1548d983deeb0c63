using Quorzel.Rules.Deal;
using SkiaSharp;

[assembly: GameModule<Quorzel.ZevizOvev>(Colour = 0xFF1F4F6B)]
[assembly: Quorzel.DropRules<Quorzel.DealRaycaster>("ZevizOvev", "VororeroVizo", "ZodadaDeal")]

namespace Quorzel;

/// <summary>Twelve colours and most kinds of action cards.</summary>
public sealed class ZevizOvev : DealGame
{
    public override bool LogsRefusals => true;

    public override DealRules Rules => DealRules.ZevizOvev;

    public override IReadOnlyDictionary<string, SKColor> Colors => DesignConsts.ZevizOvevColors;

    public override IReadOnlyDictionary<string, SKColor> SetColors => DesignConsts.ZevizOvevSetColors;

    public override string ActionTerms => "zevizovev.action.";
}
