using Quorzel.Rules.Deal;
using SkiaSharp;

[assembly: GameModule<Quorzel.ZodadaDeal>(Colour = 0xFF7A4A22)]

namespace Quorzel;

/// <summary>Its cards speak one language at a time.</summary>
public sealed class ZodadaDeal : DealGame
{
    public override DealRules Rules => DealRules.ZodadaDeal;

    public override IReadOnlyDictionary<string, SKColor> Colors => DesignConsts.ZodadaDealColors;

    public override IReadOnlyDictionary<string, SKColor> SetColors => DesignConsts.ZodadaDealSetColors;

    public override string ActionTerms => "ingame.zodadadeal.action.";

    public override string FaceFolder => I18n.CurrentFamilyLanguage() + "/";
}
