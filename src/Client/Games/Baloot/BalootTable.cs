[assembly: Template<Quorzel.BalootTable>("Scenes/Games/Baloot")]
[assembly: Template<Quorzel.BalootTable>("Scenes/Games/Tito")]

namespace Quorzel;

abstract class BalootTable : ITemplate
{
    const float ScoresWidth = 470,
        ContractWidth = 506;

    public static SceneObject Build()
    {
        var cards = CardTable.Build(new BalootStacker(), static open => new BalootCircleStacker { stackPVSortingController2 = open });
        cards.Children.Add(TurnedCard());
        return SeatedTable.Build(
            "Baloot",
            cards,
            new BalootUIController(),
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth), (BalootContract.Build(), ContractWidth)),
            AwaitedCard.Build(),
            BalootSiwaUI.Build(),
            BalootQaidUI.Build()
        );
    }

    /// <summary>The card that is for sale, in the middle of the table.</summary>
    static SceneObject TurnedCard() =>
        new("stack_more_deck")
        {
            Transform = { LocalPosition = CardTable.At(TableLayout.Current.Cloth.Middle) },
            Components =
            {
                new StackSortingController
                {
                    stackType = StacksType.Zero,
                    cardScale = CardTable.ScaleFor(TableLayout.Current.Trick.CardWidth),
                },
                new BalootStacker(),
            },
        };
}
