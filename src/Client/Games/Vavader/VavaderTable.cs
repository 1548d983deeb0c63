[assembly: Template<Quorzel.VavaderTable>("Scenes/Games/Vavader")]

namespace Quorzel;

/// <summary>The table of Vavader and its relatives.</summary>
abstract class VavaderTable : ITemplate
{
    public static SceneObject Build()
    {
        var table = new SceneObject("Vavader")
        {
            Components = { new InGameData() },
            Children =
            {
                GameTable.Build(),
                new SceneObject("Cards")
                {
                    Components = { new WorldSpace() },
                    Children = { CardTable.Pool(), CardTable.Trick(), CardTable.MyHand(), CardTable.Fan(1), CardTable.Fan(2), CardTable.Fan(3) },
                },
                PlayerUI.Seat(0),
                PlayerUI.Seat(1),
                PlayerUI.Seat(2),
                PlayerUI.Seat(3),
            },
        };
        table.Transform.Fill();
        return table;
    }
}
