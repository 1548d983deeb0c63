using Quorzel.Interface;

namespace Quorzel;

/// <summary>The player himself, into whose picture rewards fly: `ReceivingPlayer.Build()`, then <see cref="Appear"/>.</summary>
sealed class ReceivingPlayer : Component
{
    const double Duration = 0.2;

    public required PlayerPicture Avatar { get; init; }
    public required PlayerName Login { get; init; }

    /// <summary>What flies goes here.</summary>
    public Transform Picture => Avatar.Transform;

    public static SceneObject Build()
    {
        var (picture, name) = (new PlayerPicture(180), new PlayerName(Theme.Title2));
        return new Column("Avatar", 16, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Transform = { Size = new(600, 260) },
            Components =
            {
                new ReceivingPlayer { Avatar = picture, Login = name },
            },
            Children = { picture, name },
        };
    }

    public void Appear(Action? then = null)
    {
        if (SignedIn.User is { } user)
        {
            Avatar.Component.SetUser(user);
            Login.Component.SetUser(user, ItemsHelpers.DARK_BACKGROUND);
        }
        Object.SetActive(true);
        Transform.LocalScale = new(0);
        Transform.ScaleTo(1, Duration).Ease(Ease.OutBack).OnComplete(() => then?.Invoke());
    }

    public void Pulse() => Transform.ScaleTo(1.1f, 0.05).OnComplete(() => Transform.ScaleTo(1, 0.05));

    public void Leave() => Transform.ScaleTo(0, Duration);
}
