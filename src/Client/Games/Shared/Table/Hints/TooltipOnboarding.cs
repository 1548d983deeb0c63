namespace Quorzel;

/// <summary>What the server wants explained to a newcomer at this table.</summary>
public static class TooltipOnboarding
{
    public static bool HasGiftsFlag() => GameStore.Read("players_tooltips")?[$"{SignedIn.User?.id}"]?["gifts"]?.ToObject<bool?>() == true;
}
