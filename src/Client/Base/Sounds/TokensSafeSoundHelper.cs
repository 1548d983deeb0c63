/*
 * Picks the sound for an amount put into the safe by comparing it with the least and greatest
 * amounts; 0 stays silent.
 */
namespace Quorzel;

/// <summary>The token safe sounds fuller the more goes in.</summary>
public static class TokensSafeSoundHelper
{
    const string Folder = "TokensSafe/";

    public static void PlaySounds(int amount, int min, int max)
    {
        if (amount != 0)
            SoundManager.PlaySound(Folder + Filling(amount, min, max));
    }

    public static void PlayRedeemSound() => SoundManager.PlaySound(Folder + "Redeeming");

    public static void PlaySlideSound() => SoundManager.PlaySound(Folder + "Slide");

    /// <summary>
    /// With min 100 and max 500, 25 gives "FillingUp1.5", 60 "FillingUp", 100 "FillingUpToMin" and
    /// 500 "FillingUpToMax". The maximum is tested first, so it wins over the other cases.
    /// </summary>
    static string Filling(int amount, int min, int max)
    {
        if (amount == max)
            return "FillingUpToMax";
        if (amount / (float)min <= 0.25f)
            return "FillingUp1.5";
        return amount < min ? "FillingUp" : "FillingUpToMin";
    }
}
