using System.Numerics;
using Quorzel.Interface;

[assembly: Template<Quorzel.EmoteBubble>("Games/EmoteBubble")]

namespace Quorzel;

/// <summary>An emote at its sender's seat. It plays once, shrinks and is gone.</summary>
sealed class EmoteBubble : Component, ITemplate
{
    const float Size = 98,
        Picture = 90;
    const double Glide = 0.25,
        Rest = 0.25,
        Shrink = 0.25;

    public required SceneObject emotesPanel { get; init; }

    /// <summary>Half as large as it is seen at an upright table.</summary>
    public static SceneObject Build()
    {
        var panel = new SceneObject("EmotesPanel");
        return new SceneObject("EmoteBubble")
        {
            Transform = { Size = new(Size) },
            Components =
            {
                // Boards lie in the world, and reach under the seats.
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameTemp },
                new TransparencyGroup { BlocksRays = false },
                new RoundedImage
                {
                    Color = Theme.Ivory,
                    Radius = 18,
                    Shadow = new(new(0, -4), 10, Theme.Rest.Color),
                    TakesRays = false,
                },
                new EmoteBubble { emotesPanel = panel },
            },
            Children = { panel },
        };
    }

    public void SetEmote(string emoteName, Template template)
    {
        var emote = EmotesHelper.InstantiateEmote(emoteName, template, emotesPanel);
        emote.Transform.LocalScale = new(Picture / emote.Transform.Size.X);
        emote.Init();
        SpeechBubble.Stand(Object);
        var isOver = GameStore.InState("after_hands");
        Transform.LocalScale = new(isOver || TableLayout.Current.IsWide ? 1.5f : 2);
        if (!isOver && GameStore.gameModule is { EmotesLeaveSeat: true })
            ComeFromSeat();
        emote.Play(() => Tweens.Sequence().Interval(Rest).Append(Transform.ScaleTo(0, Shrink)).Call(Object.Destroy));
    }

    void ComeFromSeat()
    {
        Transform.AnchoredPosition = -Object.Parent!.Transform.AnchoredPosition;
        Transform.AnchoredMoveTo(Vector2.Zero, Glide);
    }
}
