using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Settings.AskForCountry>(order: 60)]

namespace Quorzel.Shared.UI.Settings;

sealed class AskForCountry : AfterSignIn
{
    public override void Run()
    {
        if (SignedIn.IsNew && SignedIn.User?.tags?.Contains("can_choose_country") == true)
            AccountAccessPopupsHelper.ChooseCountryPopup(mayClose: false);
    }
}
