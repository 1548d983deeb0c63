namespace Quorzel.LocalServer.Accounts;

/// <summary>One player, as kept between runs.</summary>
sealed class Account
{
    public long Id { get; set; }

    /// <summary>The device that may sign in to this account, as a digest.</summary>
    public string Device { get; set; } = "";

    /// <summary>The open sessions, as digests, oldest first.</summary>
    public List<string> Sessions { get; set; } = [];

    public string Login { get; set; } = "";

    public int ExperiencePoints { get; set; }

    public int Tokens { get; set; }

    public int SilverTokens { get; set; }

    public int PremiumDays { get; set; }

    public List<string> FavouriteGames { get; set; } = [];
}
