using Quorzel.Models;

namespace Quorzel;

/// <summary>The player as the store holds it. Nobody, until the account is loaded.</summary>
public static class SignedIn
{
    static readonly PerRun<Func<User?>> findUser = new(() => () => null);
    static readonly PerRun<Func<UserSettings?>> findSettings = new(() => () => null);

    static readonly PerRun<bool> isNew = new(() => false);

    public static User? User => findUser.Value();

    public static UserSettings? Settings => findSettings.Value();

    /// <summary>The player was created in this run.</summary>
    public static bool IsNew
    {
        get => isNew.Value;
        internal set => isNew.Value = value;
    }

    public static bool Is(MinUser? other) => other != null && other.id == User?.id;

    /// <summary>Says where the player and the settings are kept.</summary>
    internal static void LookIn(Func<User?> user, Func<UserSettings?> settings)
    {
        findUser.Value = user;
        findSettings.Value = settings;
    }
}
