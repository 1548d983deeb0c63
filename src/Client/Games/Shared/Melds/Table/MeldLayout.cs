using System.Numerics;

namespace Quorzel;

/// <summary>What tables for melds have besides seats and hands: a deck, a fire, and room for the melds of each side.</summary>
public sealed record MeldLayout
{
    /// <summary>From the lower row of an upright hand to the upper one.</summary>
    const float BetweenRows = 176;

    /// <summary>That of the screen on display, as the game that is played there wants it.</summary>
    public static MeldLayout Current => For(TableLayout.Current.IsWide);

    public required Vector2 Deck { get; init; }

    /// <summary>The middle of the burnt cards.</summary>
    public required Vector2 Fire { get; init; }

    /// <summary>The room for burnt cards that lie side by side; 0 for a pile.</summary>
    public float FireWidth { get; init; }

    /// <summary>Of the cards there.</summary>
    public required float CardWidth { get; init; }

    /// <summary>Of the cards in melds, where there is room.</summary>
    public required float MeldWidth { get; init; }

    /// <summary>What lays the player's melds down.</summary>
    public required Area Panel { get; init; }

    /// <summary>For the melds of each screen seat where all four play for themselves.</summary>
    public required Area[] Seats { get; init; }

    /// <summary>For melds that belong to no seat's places. It takes its room from the others, but only while it has any.</summary>
    public required Area Extra { get; init; }

    /// <summary>For the melds of two sides: the player's own, and the other.</summary>
    public required Area[] Sides { get; init; }

    static MeldLayout Upright => new()
    {
        Deck = new(-78, 250),
        Fire = new(82, 250),
        CardWidth = 134,
        MeldWidth = 62,
        Panel = new(-322 * TableLayout.AfterReading, -362, 356, 104),
        Seats = [new(0, -38, 256, 272), new(256, -38, 232, 272), new(0, 434, 520, 168), new(-256, -38, 232, 272)],
        Extra = new(0, 62, 752, 72),
        Sides = [new(0, -38, 752, 272), new(0, 434, 752, 168)],
    };

    static MeldLayout Wide => new()
    {
        Deck = new(76, 114),
        Fire = new(-76, 114),
        CardWidth = 108,
        MeldWidth = 66,
        Panel = new(965 * TableLayout.AfterReading, -450, 332, 104),
        Seats = [new(0, -128, 1300, 188), new(540, 110, 280, 290), new(0, 252, 780, 100), new(-540, 110, 280, 290)],
        Extra = new(0, -76, 1300, 84),
        Sides = [new(0, -128, 1300, 188), new(0, 250, 1240, 116)],
    };

    static MeldLayout For(bool isWide)
    {
        var usual = isWide ? Wide : Upright;
        return (GameStore.gameModule as MeldGame)?.Arrange(usual, isWide) ?? usual;
    }

    /// <summary>The usual table, with room for a large hand.</summary>
    public static TableLayout Arrange(TableLayout usual)
    {
        var dealer = For(usual.IsWide).Deck;
        if (usual.IsWide)
            return usual with { Dealer = dealer, Corners = usual.Corners with { Y = -316, Height = 132 } };
        var seats = usual.Seats;
        return usual with
        {
            Cloth = new(0, 232, 912, 1080),
            Seats = [Up(seats[0], 113), Up(seats[1], 28), seats[2], Up(seats[3], 28)],
            Hand = new(new(0, -698, 1060, 448), CardWidth: 200, Overlap: 80) { BetweenRows = BetweenRows },
            Dealer = dealer,
            Hint = new(0, -172),
        };
    }

    static SeatPlace Up(SeatPlace seat, float by) => seat with { Middle = seat.Middle + new Vector2(0, by), Fan = seat.Fan + new Vector2(0, by) };
}
