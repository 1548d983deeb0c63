/*
 * Plays the opening sound, makes home the screen or the start of the route, and then runs the
 * steps registered as AfterSignIn, ChooseFirstGame among them.
 */
namespace Quorzel;

public sealed partial class LoadUser
{
    static void LoadHome()
    {
        var isRamadan = SignedIn.Settings is { enable_ramadan_theme: true, enable_ramadan_sounds: true };
        SoundManager.PlaySound(isRamadan ? "InGame/ramadan_app_intro" : "InGame/shuffle");
        if (OurSceneManager.GetActiveScene() == "Splash")
        {
            OurSceneManager.GoToScene("Home", Arrive);
            return;
        }
        // A link was quicker.
        RoutesManager.BeginWithHome();
        // No change of scene will call it here.
        Arrive();
    }

    static void Arrive()
    {
        foreach (var step in Entries.Create<AfterSignIn>())
            Guard.Run(step.Run);
    }
}
