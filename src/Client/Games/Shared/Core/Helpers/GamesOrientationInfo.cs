namespace Quorzel.Games.Core;

public enum OrientationMode
{
    Landscape,
    Portrait,
    Both,
}

/// <summary>How a game's table can lie.</summary>
/// <param name="GameName">The name under which the player's choice is stored.</param>
/// <param name="IsInNewSystem">The table is of the newer kind.</param>
public sealed record GamesOrientationInfo(string GameName, OrientationMode SupportedOrientations, bool IsInNewSystem)
{
    string Key => GameName + "PortraitMode";

    string FollowingKey => GameName + "FollowsWindow";

    public OrientationMode GetSavedOrientation() =>
        StorageHelper.ES3_Load(Key, 0) == 1 ? OrientationMode.Portrait : OrientationMode.Landscape;

    /// <summary>Stores the other choice, where there is one. Whoever turns the table back to how the window lies has it follow again.</summary>
    public void ToggleOrientation()
    {
        if (SupportedOrientations != OrientationMode.Both)
            return;
        var turned = GetSavedOrientation() == OrientationMode.Portrait ? 0 : 1;
        StorageHelper.ES3_Save(Key, turned);
        StorageHelper.ES3_Save(FollowingKey, turned == AsWindow ? 1 : 0);
    }

    static int AsWindow => Screen.Size.X > Screen.Size.Y ? 0 : 1;

    bool IsFollowing => StorageHelper.ES3_Load(Key, -1) < 0 || StorageHelper.ES3_Load(FollowingKey, 0) == 1;

    /// <summary>The window lies otherwise than the table, which the player has not turned against it.</summary>
    public bool HasToFollowWindow =>
        SupportedOrientations == OrientationMode.Both && IsFollowing && StorageHelper.ES3_Load(Key, 0) != AsWindow;

    public void FollowAgain() => StorageHelper.ES3_Save(FollowingKey, 1);

    /// <summary>Has a table that is about to open lie as the window does, unless the player has turned it against it.</summary>
    public void FollowWindow()
    {
        if (!HasToFollowWindow)
            return;
        StorageHelper.ES3_Save(Key, AsWindow);
        StorageHelper.ES3_Save(FollowingKey, 1);
    }
}
