using Quorzel.Shared.UI.Popups;

namespace Quorzel;

public static partial class DeviceHelper
{
    /// <summary>Offers the update that the server has told of, if any.</summary>
    public static void CheckAppVersion()
    {
        if (UniduxWrapper.State.GetState<SettingsState>().release_notes is { } notes)
            CommonPopupsHelper.ShowUpdateAppPopup(notes.notes, closable: !notes.force_update);
    }
}
