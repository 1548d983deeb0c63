using Quorzel.Interface;

namespace Quorzel.Shared.UI.Popups.Onboarding;

/// <summary>What popups that explain something once are made of.</summary>
static class OnboardingParts
{
    const float Width = 920,
        Height = 180;

    /// <summary>A place in the middle of the screen whose content may fade.</summary>
    /// <param name="y">From the middle.</param>
    public static SceneObject Part(string name, float y, SceneObject content) =>
        new Column(name, alignment: Alignment.MiddleCenter)
        {
            Transform = { Size = new(Width, Height), AnchoredPosition = new(0, y) },
            ExpandsWidth = true,
            Components = { new TransparencyGroup() },
            Children = { content },
        };

    /// <summary>A sentence with a picture beside it.</summary>
    public static SceneObject Block(SceneObject picture, string term) =>
        new Row("Block", Theme.Space.Inside)
        {
            Padding = new(Theme.Space.Inside),
            Components = { Theme.Row.Image(Theme.Radius.Panel) },
            Children =
            {
                picture,
                new Words("Text", Theme.Body1, Theme.Ivory, atStart: true, wraps: true)
                {
                    Term = term,
                    Components =
                    {
                        new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
                    },
                },
            },
        };
}
