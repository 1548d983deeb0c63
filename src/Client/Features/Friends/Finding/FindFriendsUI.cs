using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Auth;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Three ways to friends who are not here yet, or play here unseen.</summary>
sealed class FindFriendsUI : Component
{
    public required ListRow facebookFriendsBtn { get; init; }
    public required ListRow whatsappFriendsBtn { get; init; }
    public required ListRow genericShareLinkBtn { get; init; }

    public static SceneObject Build()
    {
        var panel = new FindFriendsUI
        {
            facebookFriendsBtn = Way("Facebook", "provider-people", "friends.find.facebook"),
            whatsappFriendsBtn = Way("Messenger", "chat", "share.messenger"),
            genericShareLinkBtn = Way("ShareLink", "share", "friends.find.share_link"),
        };
        return new Column("FindFriends", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components = { panel },
            Children = { panel.facebookFriendsBtn, panel.whatsappFriendsBtn, panel.genericShareLinkBtn },
        };
    }

    protected override void WhenCreated()
    {
        EventsManager.Throttle(facebookFriendsBtn.Button, FindOnFacebook, 500);
        EventsManager.Throttle(whatsappFriendsBtn.Button, () => Invitation.SendByMessenger("whatsapp_invite_clicked_old"), 500);
        EventsManager.Throttle(genericShareLinkBtn.Button, Invitation.Share, 500);
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            _ => SignedIn.Settings,
            settings => facebookFriendsBtn.Object.SetActive(settings is { show_facebook_signin: true })
        );

    static void FindOnFacebook()
    {
        QuorzelHandlers.VarduneLog(new ReferralProgressionEvent("facebook_invite_clicked_old"));
        if (SignedIn.User is { has_fb: true })
            AccountAuth.Providers[AccountAuth.Provider.Facebook].Authenticate(ShowFriends, onFailure: null);
        else
            AccountAuth.BeginLogin(AccountAuth.Provider.Facebook);
    }

    static void ShowFriends(JObject proof) =>
        PopupsScheduler.Show(
            new BasePopup<FacebookFriendsParameters>(FacebookFriendsRenderer.Id)
            {
                TemplatePath = "Chat/FindFriendsByFacebook",
                Parameters = { Token = proof["token"].ToText() },
            }
        );

    static ListRow Way(string name, string icon, string term) =>
        new(name)
        {
            Icon = icon,
            Term = term,
            End = { new Icon("arrow-right", Theme.Mist, Theme.IconSize.Small, "Arrow") },
        };
}
