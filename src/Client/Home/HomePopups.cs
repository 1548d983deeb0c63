namespace Quorzel.Home;

public static class HomePopups
{
    /// <param name="callBack">Called when the player agrees.</param>
    public static void ShowTermAndConditionsPopup(Action? callBack) => NotYet.Say("The terms and conditions");
}
