/*
 * Names the layouts a stack can have; no member carries an explicit number, so each value comes
 * from its position and shifts when another is inserted before it.
 */
namespace Quorzel;

/// <summary>How the cards of a stack lie.</summary>
public enum StacksType
{
    PlayerStack,
    PlayersStack,
    CircleStack,
    Zero,
    NzoolStack,
    HorizontaLeft,
    HorizontalCenter,
    HorizontalRight,
    VerticalTop,
    VerticalCenter,
    VerticalBottom,
    Grid,
    DeckStack,
    PlayerStackTwoRows,
    VerticalCenterWithoutCollider,
    FireStack,
    VerticalTopFixed,
    FoundationStack,
    SpiderTableauStack,
    SpiderFoundationStack,
    NewCircleStacker,
}
