using System.Net;
using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.SettingsState>]

namespace Quorzel;

/// <summary>Who the player is, and how the server configured the client.</summary>
public sealed class SettingsState : Slice<SettingsState>
{
    public User? user;
    public UserSettings? user_settings;

    /// <summary>Came with the player.</summary>
    public string[]? errors;
    public Consts? consts;
    public List<Cookie>? Cookies;
    public TokensLog[]? tokensLog;
    public string[] FavoriteGames = [];
    public int newsSeen;
    public float gameVolume = 1;
    public LocalConsts.CardStyle cardStyle;

    /// <summary>By player id.</summary>
    public Dictionary<long, int> voiceChatPlayersVolumes = [];
    public ReleaseNotes? release_notes;
    public YearlySummary? summary_page;
    public int helpShiftMessagesCount;
}
