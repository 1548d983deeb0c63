[assembly: Quorzel.Entry<Quorzel.Home.AskForTerms>(order: 20)]
[assembly: Quorzel.Entry<Quorzel.Home.TellOfNewVersion>(order: 30)]

namespace Quorzel.Home;

sealed class AskForTerms : AfterSignIn
{
    public override void Run()
    {
        var accepted = StorageHelper.TermsAccepted + SignedIn.User?.id;
        if (!StorageHelper.ES3_Load(accepted, false))
            HomePopups.ShowTermAndConditionsPopup(() => StorageHelper.ES3_Save(accepted, true));
    }
}

sealed class TellOfNewVersion : AfterSignIn
{
    public override void Run() => DeviceHelper.CheckAppVersion();
}
