/*
 * Draws a pile as up to three card backs instead of one object per card. Build makes the backs,
 * hidden, as children of the pile, and Change shows as many as the current count calls for. A
 * back's child index is its layer, so Build must add them in order with nothing before them.
 */
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Closed cards that nobody looks at one by one: the deck, or what a player has taken. The more they are, the higher they lie.</summary>
public sealed class ClosedPile : StateWidget
{
    const int CardsInLayer = 8,
        Layers = 3;
    const float Shift = 0.07f;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:hs:num_eaten", "change:gs:hs:stacks", "change:gs:hs:player_turn"];

    public required Func<int> Count { get; init; }

    public static SceneObject Build(string name, Vector2 place, Func<int> count, float cardWidth = Theme.CardWidth.Back)
    {
        var size = CardDesign.Current.Size * CardTable.ScaleFor(cardWidth);
        var pile = new SceneObject(name)
        {
            Transform = { LocalPosition = CardTable.At(place) },
            Components = { new ClosedPile { Count = count } },
        };
        for (var layer = 0; layer < Layers; layer++)
        {
            pile.Children.Add(
                new SceneObject("Back")
                {
                    ActiveSelf = false,
                    Transform = { LocalPosition = new(layer * Shift, layer * Shift, 0), Angle = 5 - 4 * layer },
                    Components =
                    {
                        new SpriteRenderer
                        {
                            Sprite = Resources.Load<Sprite>(CardDesign.Current.Back),
                            Size = size,
                            SortingLayer = SortingLayer.InGame,
                            SortingOrder = layer,
                        },
                    },
                }
            );
        }
        return pile;
    }

    public override void Change()
    {
        // Until the state has num_players, Count is not called and the pile shows as empty.
        var count = GameStore.Exists("num_players") ? Count() : 0;
        // One back for 1 to 8 cards, two for 9 to 16, three from 17 on; at 0 none is shown.
        for (var layer = 0; layer < Layers; layer++)
            Object.Children[layer].SetActive(count > layer * CardsInLayer);
    }
}
