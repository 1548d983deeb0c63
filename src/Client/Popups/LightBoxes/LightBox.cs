namespace Quorzel;

/// <summary>The older way to put a panel over the screen; see <see cref="Shared.UI.Popups.Core.PopupsScheduler"/> for the newer.</summary>
public static class LightBox
{
    /// <summary>Names of the open ones, the last on top.</summary>
    public static IReadOnlyList<string> LightBoxes => [];

    public static bool AlreadyExist(string name) => false;

    public static void ShowLightBox(string name) => ShowLightBoxAndReturn(name);

    /// <summary>None when one of that name is open already.</summary>
    public static SceneObject? ShowLightBoxAndReturn(string name)
    {
        NotYet.Say($"The light box {name}");
        return null;
    }

    /// <summary>Closes the one on top.</summary>
    public static void Dismiss() { }

    public static void DismissAll() { }
}
