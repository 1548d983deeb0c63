namespace Quorzel;

/// <summary>How long each place has to wait for its next advert. One that the server leaves out need not.</summary>
public class ProgressiveAdsCooldownTimer
{
    public ProgressiveAdsCooldownTimerDetails Offer;
    public ProgressiveAdsCooldownTimerDetails GameEvent;
    public ProgressiveAdsCooldownTimerDetails EventPrizes;
    public ProgressiveAdsCooldownTimerDetails PostGameRewardBundle;
    public ProgressiveAdsCooldownTimerDetails Kobraflip;

    /// <summary>By <see cref="Time.SinceStart"/>; filled by the client.</summary>
    public float timeResponseReceived;

    public ProgressiveAdsCooldownTimer Clone() => (ProgressiveAdsCooldownTimer)MemberwiseClone();
}

public struct ProgressiveAdsCooldownTimerDetails
{
    /// <summary>Left at the moment of the answer.</summary>
    public int duration_in_seconds;
}
