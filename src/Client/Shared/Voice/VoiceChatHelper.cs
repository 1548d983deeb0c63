namespace Quorzel;

/// <summary>What the table's widgets ask of the voice chat.</summary>
public static partial class VoiceChatHelper
{
    /// <summary>Whatever leads to a table for talking hides while the server has no voices.</summary>
    public static bool IsOffered => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.vivox_server_uri is { Length: > 0 };
}
