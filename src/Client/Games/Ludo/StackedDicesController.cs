using System.Numerics;
using SkiaSharp;

namespace Quorzel;

/// <summary>Up to three small dice beside a player: what was thrown in this turn.</summary>
sealed class StackedDicesController : Component
{
    const int Most = 3,
        Six = 6,
        Order = 210;
    const float Between = 1.13f;
    const double Time = 0.16,
        Delay = 0.4;

    readonly int[] values = new int[Most];

    public required IReadOnlyList<DieFace> stacked { get; init; }

    /// <summary>The player's own, which keeps its middle.</summary>
    public required bool playerPlaying { get; init; }

    /// <summary>How far apart they lie.</summary>
    public required float spacing { get; init; }

    /// <param name="size">Of a die.</param>
    /// <param name="growth">The direction in which they follow each other.</param>
    public static SceneObject Build(string name, Vector2 place, float size, int growth = 1, bool isOwn = false)
    {
        SceneObject[] dice = [.. Enumerable.Range(0, Most).Select(slot => DieFace.Build($"Slot{slot}", size, Order))];
        var stack = new SceneObject(name) { Transform = { AnchoredPosition = place } };
        for (var slot = 0; slot < Most; slot++)
        {
            dice[slot].Transform.AnchoredPosition = new(growth * slot * size * Between, 0);
            dice[slot].Transform.LocalScale = Vector3.Zero;
            stack.Children.Add(dice[slot]);
        }
        stack.Components.Add(
            new StackedDicesController
            {
                stacked = [.. dice.Select(die => die.Get<DieFace>()!)],
                playerPlaying = isOwn,
                spacing = size * Between,
            }
        );
        return stack;
    }

    public void UpdateDices(IReadOnlyList<int> dice)
    {
        if (playerPlaying)
            FixPosition(dice.Count);
        for (var slot = 0; slot < Most; slot++)
        {
            var value = slot < dice.Count ? dice[slot] : 0;
            if (values[slot] == value)
                continue;
            var (die, wasShown) = (stacked[slot], values[slot] != 0);
            values[slot] = value;
            Reset(die);
            if (value == 0)
            {
                die.Transform.ScaleTo(0, Time);
                continue;
            }
            // It has to be seen to fall first.
            die.Show(value);
            die.Transform.LocalScale = Vector3.Zero;
            die.Transform.ScaleTo(1, Time).After(wasShown ? 0 : Delay);
        }
    }

    /// <summary>Keeps the dice in the middle.</summary>
    public void FixPosition(int dicesCount)
    {
        for (var slot = 0; slot < Most; slot++)
            stacked[slot].Transform.AnchoredPosition = new((slot - (dicesCount - 1) / 2f) * spacing, 0);
    }

    /// <summary>Three sixes, which have lost the turn, go with a shake.</summary>
    public void HideAll()
    {
        var isLost = Array.TrueForAll(values, value => value == Six);
        for (var slot = 0; slot < Most; slot++)
        {
            if (values[slot] == 0)
                continue;
            values[slot] = 0;
            var die = stacked[slot];
            Reset(die);
            if (isLost)
                Tweens
                    .Sequence()
                    .Append(die.Transform.ShakeScale(0.6, 0.35f))
                    .Append(die.picture.FadeTo(0, 0.35))
                    .Call(() => die.Transform.LocalScale = Vector3.Zero);
            else
                die.Transform.ScaleTo(0, Time);
        }
    }

    static void Reset(DieFace die)
    {
        Tweens.Kill(die.Transform);
        Tweens.Kill(die.picture);
        die.picture.Color = SKColors.White;
    }
}
