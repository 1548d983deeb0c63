using System.Numerics;
using Quorzel.Interface;

namespace Quorzel.Games.Zadezuza;

/// <summary>Shows marbles that stand side by side large enough to pick one.</summary>
sealed class ZadezuzaAdjacentMarblesSelector : Component
{
    const int Most = 3;
    const float MarbleImageSize = 84,
        AboveMarbles = 130,
        Edge = 380,
        Above = 1400;

    public required TooltipAnimator animator { get; init; }

    public required IReadOnlyList<GenericButton> marbleSelectButtons { get; init; }

    public static SceneObject Build()
    {
        GenericButton[] buttons =
        [
            .. Enumerable
                .Range(0, Most)
                .Select(static place => new GenericButton($"Pick{place}")
                {
                    Surface = Theme.Row,
                    Padding = default,
                    Width = Theme.Space.TouchTarget,
                    Height = Theme.Space.TouchTarget,
                    IconSize = MarbleImageSize,
                }),
        ];
        var group = new TransparencyGroup { Alpha = 0 };
        var bubble = new SceneObject("Bubble")
        {
            Components =
            {
                Theme.Popup.Image(Theme.Radius.Panel),
                new HorizontalGroup
                {
                    Alignment = Alignment.MiddleCenter,
                    Padding = new(16, 16),
                    Spacing = Theme.Space.BetweenTargets,
                },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
        };
        foreach (var button in buttons)
            bubble.Children.Add(button);
        var animator = new TooltipAnimator { canvasGroup = group, mainPivotedRect = bubble.Transform };
        return new SceneObject("MarbleChooser")
        {
            Transform = { LocalScale = Vector3.Zero },
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = (int)Above,
                },
                new RayTester(),
                group,
                animator,
                new ZadezuzaAdjacentMarblesSelector { animator = animator, marbleSelectButtons = buttons },
            },
            Children = { bubble },
        };
    }

    /// <param name="marbles">Two or three. They are shown in the order in which they are seen.</param>
    public void Show(IReadOnlyList<ZadezuzaMarble> marbles, Action<ZadezuzaMarble> onMarbleClicked)
    {
        ZadezuzaMarble[] seen = [.. marbles.OrderBy(marble => marble.Transform.Position.X)];
        for (var place = 0; place < marbleSelectButtons.Count; place++)
        {
            var button = marbleSelectButtons[place];
            button.Object.SetActive(place < seen.Length);
            if (place >= seen.Length)
                continue;
            var marble = seen[place];
            button.Picture.Image.Sprite = marble.picture.Sprite;
            button.Picture.Image.Color = SkiaSharp.SKColors.White;
            button.Picture.Object.SetActive(true);
            button.Component.OnClick(() =>
            {
                Hide();
                onMarbleClicked(marble);
            });
        }
        var middle = ZadezuzaTable.Middle + marbles[marbles.Count / 2].Transform.AnchoredPosition * TableLayout.UnitsInWorld;
        Transform.AnchoredPosition = new(Math.Clamp(middle.X, -Edge, Edge), middle.Y + AboveMarbles);
        animator.Show();
    }

    public void Hide()
    {
        if (Transform.LocalScale != Vector3.Zero)
            animator.Hide();
    }
}
