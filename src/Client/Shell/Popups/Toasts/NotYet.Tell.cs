namespace Quorzel;

static partial class NotYet
{
    /// <summary>For what the player has asked for: nothing that looks pressable stays silent.</summary>
    public static void Tell(string what)
    {
        Say(what);
        ToastMessage.ShowText(I18n.T("still_to_come"));
    }
}
