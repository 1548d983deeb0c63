[assembly: Template<Quorzel.VavaderTable>("Scenes/Games/Vavader")]

namespace Quorzel;

/// <summary>The table of Vavader and its relatives.</summary>
abstract class VavaderTable : ITemplate
{
    public static SceneObject Build() => new("Vavader")
    {
        Components = { new InGameData() },
        Children =
        {
            CardTable.Pool(),
            CardTable.Trick(),
            CardTable.MyHand(),
            CardTable.Fan(1),
            CardTable.Fan(2),
            CardTable.Fan(3),
            PlayerUI.Seat(0),
            PlayerUI.Seat(1),
            PlayerUI.Seat(2),
            PlayerUI.Seat(3),
        },
    };
}
