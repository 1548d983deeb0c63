namespace Quorzel;

/// <summary>How far a player has come in a season, as the server calls it.</summary>
static class Tier
{
    static readonly string[] known = ["bronze", "silver", "gold", "platinum", "diamond", "expert", "master", "grand_master"];

    public static Sprite? PictureOf(string? badge) =>
        Resources.Load<Sprite>("Season/" + (known.Contains(badge) ? badge!.Replace("_", "", StringComparison.Ordinal) : "default"));

    public static string NameOf(string? badge) => known.Contains(badge) ? I18n.T("season.tiers." + badge) : "";
}
