using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>What tells the prizes of a road: a panel that springs up, a veil behind it while one has to take them, and sparks.</summary>
sealed class PrizePanel : KitObject
{
    const double Coming = 0.4,
        Going = 0.25;

    readonly SceneObject panel = new Column("Panel", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
    {
        Object = { ActiveSelf = false },
        Padding = new(Theme.Space.Inside),
        Components =
        {
            new RoundedImage
            {
                Color = Theme.Dusk,
                Radius = Theme.Radius.Popup,
                OutlineColor = Theme.Brass,
                OutlineWidth = 4,
                Shadow = Theme.Lifted,
            },
            new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
        },
    };

    public PrizePanel()
        : base("Prizes")
    {
        Components.Add(new LayoutElement { IgnoresLayout = true });
        Children.Add(Veil);
        Children.Add(panel);
        Children.Add(new SceneObject("Burst") { Components = { Burst } });
        Veil.Transform.Fill();
        Transform.Fill();
    }

    public SceneObject Veil { get; } =
        new("Back")
        {
            ActiveSelf = false,
            Components =
            {
                new Image { Color = SKColors.Black.WithAlpha(190) },
                new Button { Tints = Tints.None, Interactable = false },
            },
        };

    public ParticleEmitter Burst { get; } = RoadBurst.Of("spark", SKColors.White);

    public bool IsOpen => panel.IsActive;

    /// <summary>The lines of the panel, from above.</summary>
    public ChildList Lines => panel.Children;

    /// <param name="fill">Shows what there is, before the panel is seen.</param>
    public void Open(Action fill)
    {
        Tweens.Kill(panel.Transform);
        fill();
        panel.SetActive(true);
        panel.Transform.LocalScale = default;
        panel.Transform.ScaleTo(1, Coming).Ease(Ease.OutBack);
    }

    public void Close() => panel.Transform.ScaleTo(0, Going).Ease(Ease.InBack).OnComplete(() => panel.SetActive(false));

    public void CloseAtOnce()
    {
        Veil.SetActive(false);
        panel.SetActive(false);
    }
}
