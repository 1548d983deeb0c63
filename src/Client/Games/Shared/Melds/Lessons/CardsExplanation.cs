using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A moving explanation with a few cards: most lie in a row, and one comes from below.</summary>
abstract class CardsExplanation : MovingExplanation
{
    const float CardWidth = 120,
        Between = 132,
        Top = 56,
        Below = 120,
        Height = 300;

    /// <summary>Of those that there are in the end.</summary>
    const int InRow = 4;

    protected Transform[] Cards { get; private set; } = [];

    /// <param name="values">The one that comes is the last.</param>
    protected static T Build<T>(T scene, params ReadOnlySpan<int> values)
        where T : CardsExplanation
    {
        var size = CardDesign.Current.Size * CardWidth / CardDesign.Current.Size.X;
        var root = new SceneObject("Explanation")
        {
            Components =
            {
                scene,
                new LayoutElement { PreferredHeight = Height },
            },
        };
        foreach (var value in values)
            root.Children.Add(new Artwork(CardDesign.Current.MiniFace(value), size, name: "Card"));
        scene.Cards = [.. root.Children.Select(static card => card.Transform)];
        return scene;
    }

    /// <summary>Puts the cards to their beginning.</summary>
    /// <param name="target">The place where the last one is going to lie.</param>
    protected void Lay(int target)
    {
        for (var place = 0; place < Cards.Length - 1; place++)
            Cards[place].AnchoredPosition = PlaceOf(place);
        Cards[^1].AnchoredPosition = PlaceOf(target) - new Vector2(0, Below);
    }

    protected static Vector2 PlaceOf(int place) => new(Between * (place - (InRow - 1) / 2f), Top);
}
