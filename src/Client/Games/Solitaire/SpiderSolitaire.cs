[assembly: GameModule<Quorzel.SpiderSolitaire>(Colour = 0xFF2D5063)]

namespace Quorzel;

/// <summary>Eight suits are sorted in ten columns.</summary>
public sealed class SpiderSolitaire : PatienceModule
{
    public override string? PopupsFolder => "Solitaire";

    public override TableSizes? Sizes => TableSizes.AcrossWidth with { Tablet = 9 };

    public override int NumOfCards => 104;

    /// <summary>Deals a card onto each column.</summary>
    public static void DrawCards() => Send(new() { ["action"] = "draw_cards" });
}
