namespace Quorzel;

// Nobody floods a conversation with emotes.
public static partial class EmotesHelper
{
    const string Cooldown = "EmoteClickCooldown";

    static readonly PerRun<double> disabledUntil = new(() => 0);

    public static bool AreEmotesDisabled => Time.SinceStart < disabledUntil.Value;

    /// <summary>Has all buttons that send emotes rest.</summary>
    public static void DisableEmotesForSeconds(int seconds)
    {
        disabledUntil.Value = Time.SinceStart + seconds;
        Tell(isOver: false);
        Routines.Stop(Cooldown);
        Routines.Start(WaitForEnd(), Cooldown);
    }

    static IEnumerator<Wait> WaitForEnd()
    {
        while (AreEmotesDisabled)
            yield return Wait.NextFrame;
        Tell(isOver: true);
    }

    static void Tell(bool isOver) => ChatEventsManager.GetEvent<bool>(ChatEventsManager.EventName.UpdateEmoteInteractable).Raise(isOver);
}
