using System.Globalization;

namespace Quorzel.Home;

/// <summary>The button of one feature: open, locked up to a level, or not there at all.</summary>
sealed class FeatureInfo
{
    public required HomeTile Tile;
    public required SceneObject Container,
        LockedIcon,
        UnlockedIcon;
    public required LocalizedText LevelText;

    public void Refresh()
    {
        var isUnlocked = Tile.IsOffered;
        var level = isUnlocked ? null : Tile.OpensAtLevel;
        UnlockedIcon.SetActive(isUnlocked);
        LockedIcon.SetActive(level is not null);
        if (level is { } needed)
            LevelText.SetParameter("VALUE", needed.ToString(CultureInfo.InvariantCulture));
        Tile.Show(isUnlocked || level is not null);
    }

    public void TellLevel()
    {
        if (Tile.OpensAtLevel is { } level)
            FTUE.Helpers.TellLevel(Tile.Term, level);
    }
}
