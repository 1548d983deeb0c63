using System.Numerics;
using Quorzel.Games.Dominoes;

[assembly: Template<OlderDominoesTable>("Scenes/Games/Deprecated/Dominoes")]

namespace Quorzel.Games.Dominoes;

/// <summary>The table that players have where the newer one is switched off.</summary>
abstract class OlderDominoesTable : ITemplate
{
    const float ScoresWidth = 640,
        EndsWidth = 336,
        BelowMiddle = 50,
        BesideBoneyard = 50;

    public static SceneObject Build()
    {
        var layout = TableLayout.Current;
        var (hand, boneyard) = (PlayerStonesDrawer.Build(), StonesBoneyardDrawer.Build());
        var areTwo = GameStore.GetNumPlayers() == 2;
        var line = new StonesContainer
        {
            Room = new Vector2(areTwo ? 560 : 450, TableLayout.Between(370, 620)) / TableLayout.UnitsInWorld,
            Middle = (layout.Cloth.Middle - new Vector2(areTwo ? BesideBoneyard : 0, BelowMiddle)) / TableLayout.UnitsInWorld,
        };
        var stones = new SceneObject("Stones")
        {
            Components =
            {
                new StonesController
                {
                    Line = line,
                    Hand = hand,
                    Boneyard = boneyard,
                },
            },
            Children = { boneyard.Tray },
        };
        var cards = CardTable.World("Cards", [stones, .. DominoesPlayerTilesDeck.BuildAll()]);
        return SeatedTable.Build(
            "Dominoes",
            cards,
            new DominoesUI(),
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth), (OpenEnds.Build(), EndsWidth)),
            hand.LeftButton,
            hand.RightButton,
            DominoesUI.BuildHint()
        );
    }
}
