using Quorzel.Interface;

namespace Quorzel.SocialGifting;

/// <summary>What the player has left to spend.</summary>
sealed class TokensBar : Component
{
    const float Height = 80;

    public required Label amount { get; init; }

    public static SceneObject Build()
    {
        var amount = Theme.Title3.Label(Theme.Ivory);
        amount.Wraps = false;
        return new Row("TokensBar", 12, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.BetweenBlocks, 0),
            Height = Height,
            Components =
            {
                Theme.Pill.Image(),
                new TokensBar { amount = amount },
            },
            Children = { new Icon("coin", Theme.Brass, Theme.IconSize.Medium), new Words("Amount", amount) },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(this, _ => SignedIn.User?.game_tokens ?? 0, tokens => amount.Text = tokens.Grouped());
}
