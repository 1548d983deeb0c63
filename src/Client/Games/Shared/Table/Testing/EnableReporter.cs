using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>Brings up the log once two corners of the cloth are pressed in the order that the publisher has set. One wrong press closes the way.</summary>
sealed class EnableReporter : Component
{
    string pass = "";

    public required string password { get; init; }
    public required SceneObject reporter { get; init; }

    /// <summary>None without a sequence.</summary>
    public static SceneObject? Build()
    {
        if (Publisher.Current.LogSequence is not { Length: > 0 } sequence)
            return null;
        var viewer = LogViewer.Build();
        var gesture = new EnableReporter { password = sequence, reporter = viewer.Find("Log")! };
        return new SceneObject("Reporter")
        {
            Children =
            {
                new SceneObject("Gesture")
                {
                    Components = { gesture },
                    Children = { Area("LeftCorner", -1, gesture.LeftDown), Area("RightCorner", 1, gesture.RightDown) },
                },
                viewer,
            },
        };
    }

    public void LeftDown() => Add('1');

    public void RightDown() => Add('2');

    void Add(char side)
    {
        pass += side;
        if (pass != password)
            return;
        reporter.SetActive(true);
        Object.Destroy();
    }

    /// <summary>In a far corner of the cloth, where nothing lies.</summary>
    static SceneObject Area(string name, int side, Action pressed)
    {
        var (cloth, size) = (TableLayout.Current.Cloth, Theme.Space.TouchTarget);
        return new SceneObject(name)
        {
            Transform =
            {
                AnchoredPosition = cloth.Middle + new Vector2(side * (cloth.Width - size), cloth.Height - size) / 2,
                Size = new(size),
            },
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new PressArea { Pressed = pressed },
            },
        };
    }

    sealed class PressArea : Component, IPressHandler
    {
        public required Action Pressed { get; init; }

        void IPressHandler.OnPointerDown(PointerEvent pointer) => Pressed();
    }
}
