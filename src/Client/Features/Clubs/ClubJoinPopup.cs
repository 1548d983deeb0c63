using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubJoinPopup>("Clubs/ClubJoinPopup")]

namespace Quorzel;

/// <summary>Greets whoever has joined a club, or asked to.</summary>
public sealed partial class ClubJoinPopup : GenericPopupRenderer, ITemplate
{
    const float LogoSize = 280,
        NameRoom = 780;

    long club;

    public required ClubLogo clubLogo { get; init; }
    public required Label clubName { get; init; }
    public required LocalizedText title { get; init; }
    public required LocalizedText msg { get; init; }

    public static SceneObject Build()
    {
        var logo = new ClubPicture(LogoSize);
        var popup = new ClubJoinPopup
        {
            clubLogo = logo.Component,
            clubName = Theme.Headline2.Label(Theme.Ivory),
            title = new() { Term = "clubs.asked_to_join" },
            msg = new(),
        };
        return new PopupPanel("ClubJoin", "clubs")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Header") { Components = { Theme.Headline1.Label(Theme.BrassLight), popup.title } },
                new SceneObject("Picture")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { logo },
                },
                new SceneObject("Name") { Components = { popup.clubName } },
                new SceneObject("Message") { Components = { Theme.Body1.Label(Theme.Ivory), popup.msg } },
                new DesignButton("Ok") { Term = "clubs.ok", Clicked = { popup.Close } },
            },
        };
    }

    public void SetClub(Group group)
    {
        clubLogo.UpdateClubAvatar(group.avatar);
        RunTimeTextFixer.FixShortened(clubName, group.name ?? "", NameRoom);
        var type = group.group_type is { Length: > 0 } known ? known : "closed";
        msg.Term = "clubs.popups.join_" + type;
        if (type.Contains("open", StringComparison.Ordinal))
            title.Term = "clubs.welcome";
        club = group.id;
        Greet();
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(this, static state => state.GetState<SettingsState>().user?.group?.id, _ => Greet());

    /// <summary>Some clubs let players in before they have read that they asked.</summary>
    void Greet()
    {
        if (club != 0 && SignedIn.User?.group?.id == club)
            (title.Term, msg.Term) = ("clubs.welcome", "clubs.popups.join_open");
    }

    void Close() => PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");
}
