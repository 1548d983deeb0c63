[assembly: Template<Quorzel.KoutTable>("Scenes/Games/KoutBo4")]
[assembly: Template<Quorzel.KoutBo6Board>("InGame/Boards/KoutBo6Board")]

namespace Quorzel;

/// <summary>Nothing at this table but the seat depends on whether one plays.</summary>
public sealed class Koutbo4UIController : TableUIController;

abstract class KoutTable : ITemplate
{
    const float PointsWidth = 590,
        BidWidth = 386;

    public static SceneObject Build() => SeatedTable.Build("KoutBo4", Cards(), new Koutbo4UIController(), Corners(), AwaitedCard.Build());

    internal static SceneObject Cards() => CardTable.Build();

    internal static SceneObject Corners() =>
        TableCorners.Build((KoutBoPointsIndicator.Build(), PointsWidth), (BidUI.Build(isNarrow: true), BidWidth));
}

/// <summary>The same on the older table.</summary>
abstract class KoutBo6Board : ITemplate
{
    public static SceneObject Build()
    {
        var cards = KoutTable.Cards();
        return new SceneObject("KoutBo6Board")
        {
            Components = { new Koutbo4UIController { stacksController = cards.Get<StacksController>() } },
            Children = { KoutTable.Corners(), AwaitedCard.Build(), cards },
        };
    }
}
