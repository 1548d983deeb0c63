using Quorzel.Models;

namespace Quorzel;

/// <summary>A player's name with its colour and crown.</summary>
public sealed partial class LoginTextUI : Component
{
    public void SetUser(User user) => SetUser(new MinUser(user));

    public void SetUser(User user, int backgroundType) => SetUser(new MinUser(user), backgroundType);

    public void SetUser(MinUser user) => NotYet.Say("The player's name");

    public void SetUser(MinUser user, int backgroundType) => SetUser(user);
}
