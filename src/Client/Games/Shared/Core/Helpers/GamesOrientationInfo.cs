namespace Quorzel.Games.Core;

public enum OrientationMode { Landscape, Portrait, Both }

/// <summary>How a game's table can lie.</summary>
/// <param name="GameName">The name under which the player's choice is stored.</param>
/// <param name="IsInNewSystem">The table is of the newer kind.</param>
public sealed record GamesOrientationInfo(string GameName, OrientationMode SupportedOrientations, bool IsInNewSystem)
{
    string Key => GameName + "PortraitMode";

    public OrientationMode GetSavedOrientation() =>
        StorageHelper.ES3_Load(Key, 0) == 1 ? OrientationMode.Portrait : OrientationMode.Landscape;

    /// <summary>Stores the other choice, where there is one.</summary>
    public void ToggleOrientation()
    {
        if (SupportedOrientations == OrientationMode.Both)
            StorageHelper.ES3_Save(Key, GetSavedOrientation() == OrientationMode.Portrait ? 0 : 1);
    }
}
