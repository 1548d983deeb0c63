/*
 * Goes to the home screen, then asks for the terms, checks the version and, half a second later,
 * the links.
 */
using Quorzel.Home;

namespace Quorzel;

public sealed partial class LoadUser
{
    const double BeforeLinks = 0.5;

    static void LoadHome() => OurSceneManager.GoToScene("Home", Arrive);

    static void Arrive()
    {
        AskForTerms();
        DeviceHelper.CheckAppVersion();
        Routines.Start(CheckDeepLinks());
    }

    static void AskForTerms()
    {
        // The player's id ends the key, so accounts sharing a device each answer for themselves.
        var accepted = StorageHelper.TermsAccepted + SignedIn.User?.id;
        if (!StorageHelper.ES3_Load(accepted, false))
            HomePopups.ShowTermAndConditionsPopup(() => StorageHelper.ES3_Save(accepted, true));
    }

    static IEnumerator<Wait> CheckDeepLinks()
    {
        yield return Wait.Seconds(BeforeLinks);
        DeepLinking.CheckDeepLinks();
    }
}
