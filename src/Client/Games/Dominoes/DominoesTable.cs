using System.Numerics;
using Quorzel.Games.Dominoes;

[assembly: Template<DominoesTable>("Scenes/Games/Dominoes")]

namespace Quorzel.Games.Dominoes;

/// <summary>Nothing else at this table depends on whether one plays.</summary>
public sealed class DominoesUI : TableUIController
{
    /// <summary>Tells whoever can lay a tile how that is done.</summary>
    public static SceneObject BuildHint() =>
        PlayCardHint.Build("dominoes.hint", "DominoesHint", static () =>
            DominoesHelper.Ends() is not var (left, right)
            || DominoesHelper.TilesOf(GameStore.GetMyIndex()).Exists(tile => tile.Face is { } face && (face.Has(left) || face.Has(right)))
        );
}

abstract class DominoesTable : ITemplate
{
    const float ScoresWidth = 640,
        EndsWidth = 336;

    static Vector2 Upright(int players) => new(players == 2 ? 690 : 450, TableLayout.Between(350, 620));

    public static SceneObject Build()
    {
        var (layout, players) = (TableLayout.Current, GameStore.GetNumPlayers());
        var hand = new TileRows();
        var line = new SceneObject("Line")
        {
            Components =
            {
                new DominoesTilePlacementController
                {
                    Room = (layout.IsWide ? new(players == 2 ? 1040 : 800, 400) : Upright(players)) / TableLayout.UnitsInWorld,
                },
            },
        };
        var cards = CardTable.World(
            "Cards",
            [
                line,
                hand.Objects[0],
                hand.Objects[1],
                new SceneObject("Tiles") { Components = { new TilesController { rows = hand } } },
                .. DominoesPlayerTilesDeck.BuildAll(),
            ]
        );
        hand.Table = cards.Transform;
        Vector2[] places =
        [
            .. layout.Seats.Select(
                (seat, i) =>
                    seat.Middle
                    + (
                        i == 0 ? new(0, 190)
                        : i == 2 ? new(0, -250)
                        : new Vector2(seat.Middle.X > 0 ? -210 : 210, 0)
                    )
            ),
        ];
        return SeatedTable.Build(
            "Dominoes",
            cards,
            new DominoesUI(),
            TableCorners.Build((GameRoundsScore.Build(withRounds: false), ScoresWidth), (OpenEnds.Build(), EndsWidth)),
            TilesLeft.Build(),
            DominoesAnimationController.Build(places),
            DominoesBoneyard.Build(),
            DominoesUI.BuildHint()
        );
    }
}
