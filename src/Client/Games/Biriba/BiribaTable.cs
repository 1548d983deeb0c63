using System.Numerics;

[assembly: Template<Quorzel.BiribaTable>("Scenes/Games/Biriba")]

namespace Quorzel;

/// <summary>Between the melds of both sides lie the deck, the fire and the two packets.</summary>
abstract class BiribaTable : ITemplate
{
    const float ScoresWidth = 700,
        TrumpWidth = 276,
        PacketWidth = 70,
        ToPacket = 188;

    public static SceneObject Build()
    {
        var places = MeldLayout.Current;
        SceneObject[] sides = [Side(0), Side(1)];
        var cards = MeldTable.Build(
            static () => new BiribaStacker(),
            new() { stackType = StacksType.Zero },
            [.. sides, Packet(0, "biribaki_0", places), Packet(1, "biribaki_1", places)]
        );
        var corners = TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth), (BiribaBidUI.Build(), TrumpWidth));
        var table = MeldTable.Seat("Biriba", cards, new MeldUIController(), corners, MeldPanel.Build(new BiribaSumUI()));
        table.Children.Add(BiribaOnTableScore.Build(sides));
        return table;
    }

    /// <summary>The melds of a side.</summary>
    public static SceneObject Side(int side) =>
        MeldTable.Melds(MeldLayout.Current.Sides[side], ChildAlignment.BanakilUpper, new BiribaMelds { indexUI = side });

    /// <summary>One of two closed piles, to either side of the deck.</summary>
    public static SceneObject Packet(int number, string name, MeldLayout places) =>
        ClosedPile.Build(
            name,
            new Vector2(number == 0 ? -ToPacket : ToPacket, places.Deck.Y),
            () => GameStore.GetStack(name).Count,
            PacketWidth
        );
}
