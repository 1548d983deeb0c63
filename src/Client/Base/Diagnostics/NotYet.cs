namespace Quorzel;

/// <summary>Stands where a feature will be called that is still to be built.</summary>
static class NotYet
{
    public static void Say(string what) => Log.InfoOnce($"{what} is not there yet");

    /// <summary>For what the player has asked for: nothing that looks pressable stays silent.</summary>
    public static void Tell(string what)
    {
        Say(what);
        ToastMessage.ShowText(I18n.T("still_to_come"));
    }
}
