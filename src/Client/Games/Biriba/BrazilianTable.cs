[assembly: Template<Quorzel.BrazilianTable>("Scenes/Games/Brazilian")]
[assembly: Template<Quorzel.BrazilianTable>("Scenes/Games/BrazilianLandscape")]

namespace Quorzel;

/// <summary>The table of Biriba, with hundreds in place of its packets, and a word on how each round went.</summary>
abstract class BrazilianTable : ITemplate
{
    const float ScoresWidth = 1000;

    public static SceneObject Build()
    {
        var places = MeldLayout.Current;
        SceneObject[] sides = [BiribaTable.Side(0), BiribaTable.Side(1)];
        var cards = MeldTable.Build(
            static () => new BrazilianStacker(),
            new() { stackType = StacksType.Zero },
            [.. sides, BiribaTable.Packet(0, "stack_hundred_0", places), BiribaTable.Packet(1, "stack_hundred_1", places)]
        );
        var table = MeldTable.Seat(
            "Brazilian",
            cards,
            new MeldUIController(),
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth)),
            MeldPanel.Build(new HandSumUI())
        );
        table.Children.Add(BiribaOnTableScore.Build(sides));
        table.Components.Add(new BrazilianManager());
        return table;
    }
}
