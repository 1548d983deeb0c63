namespace Quorzel.Models;

/// <summary>The answer to loading or creating an account.</summary>
public class MeApi
{
    public User? user;
    public Consts? server_consts;
    public UserSettings? user_settings;
    public string[]? errors;
    public ReleaseNotes? release_notes;
    public YearlySummary? summary_page;
    public string? locale;
}
