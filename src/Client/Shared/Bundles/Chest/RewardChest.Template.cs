using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

sealed partial class RewardChest
{
    const float PictureSize = 420;

    static Vector2 ChestSize => new(640, 560);

    Image chest = null!;

    /// <summary>With its name.</summary>
    SceneObject reward = null!,
        tap = null!;
    RewardPicture picture = null!;
    Label title = null!,
        hint = null!;
    MultipliedPoints points = null!;
    ParticleEmitter sparks = null!;

    /// <summary>As large as the popup that it lies in.</summary>
    public static SceneObject Build()
    {
        var chest = new RewardChest();
        var pictured = RewardPicture.Build(PictureSize);
        pictured.Components.Add(new TransparencyGroup());
        chest.picture = pictured.Get<RewardPicture>()!;
        chest.chest = new Image { KeepsProportions = true, TakesRays = false };
        chest.title = Theme.Display3.Label(Theme.BrassLight);
        chest.hint = Theme.Title1.Label(Theme.Ivory);
        chest.sparks = RewardSparks.Burst();
        var points = MultipliedPoints.Build();
        chest.points = points.Get<MultipliedPoints>()!;
        var name = Strip("Title", chest.title, 0.5f, -PictureSize / 2 - 48);
        points.Transform.AnchoredPosition = name.Transform.AnchoredPosition - new Vector2(0, 130);
        chest.reward = new SceneObject("Reward")
        {
            ActiveSelf = false,
            Children =
            {
                pictured,
                new SceneObject("Sparks") { Components = { chest.sparks } },
                name,
                points,
            },
        };
        chest.tap = new SceneObject("Tap")
        {
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new Button { Tints = Tints.None, Clicked = { chest.Next } },
            },
        };
        var hint = Strip("Hint", chest.hint, 0, 160);
        hint.Components.Add(new LocalizedText { Term = "rewards.tap_the_chest" });
        var whole = new SceneObject("Chest")
        {
            Components = { chest },
            Children =
            {
                new SceneObject("Chest") { Transform = { Size = ChestSize }, Components = { chest.chest } },
                chest.reward,
                hint,
                chest.tap,
            },
        };
        foreach (var part in new[] { whole, chest.reward, chest.tap })
            part.Transform.Fill();
        return whole;
    }

    static SceneObject Strip(string name, Label label, float anchor, float y) =>
        new Words(name, label)
        {
            Transform =
            {
                AnchorMin = new(0, anchor),
                AnchorMax = new(1, anchor),
                SizeDelta = new(-2 * Theme.Space.ScreenMargin, 110),
                AnchoredPosition = new(0, y),
            },
        };
}
