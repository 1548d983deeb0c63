using Quorzel.Home;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public sealed partial class LoadUser
{
    const double BeforeLinks = 0.5;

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
        Arrive();
    }

    static void Arrive()
    {
        HelpshiftHelper.Init(bannedUser: false);
        AskForTerms();
        DeviceHelper.CheckAppVersion();
        Routines.Start(CheckDeepLinks());
        if (SignedIn.Settings is { show_nps: true })
            Ask("nps_popup", "NPSPopup");
        if (isNewUser && SignedIn.User?.tags?.Contains("can_choose_country") == true)
            Ask("choose_country_popup", "ChooseCountryPopup");
        TriggerOnBoarding(skipSelector: false);
    }

    static void Ask(string id, string template) =>
        PopupsScheduler.Show(new BasePopup(id) { TemplatePath = template, CloseBackground = false, CloseButton = false });

    static void AskForTerms()
    {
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
