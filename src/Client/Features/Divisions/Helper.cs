using System.Globalization;
using Quorzel.Home;
using Quorzel.Models;

namespace Quorzel.Divisions;

/// <summary>What screens ask about divisions.</summary>
public static class Helper
{
    /// <param name="gameModule">None for home's game.</param>
    public static bool IsGameModuleHaveDivision(string? gameModule) => Find(gameModule) is not null;

    public static bool IsDivisionRunning(string? gameModule) => Find(gameModule) is { running: true };

    public static List<string> GetActiveDivisionsGames() =>
        [.. (SignedIn.Settings?.active_divisions_list ?? []).Select(division => division.game_module).OfType<string>()];

    /// <summary>Seconds left of what had <paramref name="endsAt"/> seconds left when the player's settings came; below 0 once it is over.</summary>
    public static float UpdateTimer(long endsAt) =>
        SignedIn.Settings?.came_at is { } start ? endsAt - (float)(Time.UtcNow - start).TotalSeconds : endsAt;

    public static bool IsThisMyUser(MinUser? minUser) => SignedIn.Is(minUser);

    public static string GetDivisionRankAsString(int? rank) => rank?.ToString(CultureInfo.InvariantCulture) ?? "-";

    public static bool ShouldShowDivisionTutorial() => IsFirstTime(StorageHelper.DivisionsTutorial);

    public static bool ShouldShowNewTags() => IsFirstTime(StorageHelper.DivisionsNewBadge);

    public static bool ShouldLogEvent(string logType) => IsFirstTime("DivisionsLogs" + logType);

    /// <param name="id">Of the division.</param>
    public static bool ShouldShowMultiplierTooltip(long id) =>
        IsFirstTime("DivisionsMultiplierTooltip" + id.ToString(CultureInfo.InvariantCulture));

    public static bool ShouldShowIndicator(string key) => StorageHelper.ES3_Load(key, true);

    public static void TurnOffIndicator(string key) => StorageHelper.ES3_Save(key, false);

    public static bool ShouldEnableFilters() =>
        SignedIn.Settings is { division_leaderboard_filter_country: true } or { division_leaderboard_filter_friends: true };

    public static bool CanShowDivisionsPoint(Competition competition) =>
        competition.division_points is not null && IsDivisionRunning(competition.game_module);

    /// <summary>Empty when the player has no title there.</summary>
    public static string GetDivisionIconForGame(DivisionsProfile? profile, string gameModule) =>
        profile?.divisions_titles?.GetValueOrDefault(gameModule)?.active_division?.icon ?? "";

    public static bool DoesUserHaveDivision(Quorzel.Models.User? user) => user?.division_title is { id: not 0 };

    static ActiveDivision? Find(string? gameModule)
    {
        var game = string.IsNullOrEmpty(gameModule) ? HomeHub.GetCurrentGame() : gameModule;
        return SignedIn.Settings?.active_divisions_list?.Find(division => division.game_module == game);
    }

    /// <summary>True once for each key, as long as the application is installed.</summary>
    static bool IsFirstTime(string key)
    {
        if (StorageHelper.ES3_Load(key, false))
            return false;
        StorageHelper.ES3_Save(key, true);
        return true;
    }
}
