/*
 * Builds one row of the member list, with picture, name and rank. What a press does depends on who
 * looks: those who may change the member raise the signal that opens PartyMemberDrawer, and others
 * look up the player.
 */
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>A member, whom those who run the party can press.</summary>
abstract class PartyMemberRenderer
{
    const float PictureSize = 104;

    public static SceneObject Build(PartyUser member, Party party)
    {
        var (picture, name) = (new PlayerPicture(PictureSize), new PlayerName(Theme.Title3, alignment: Alignment.MiddleLeft));
        var row = new ListRow("Member")
        {
            Height = ListRow.TwoLines,
            Start = picture,
            Texts = { name },
        };
        // Ordinary members have no rank and get no second line.
        if (TermOf(member) is { } rank)
            row.Texts.Add(new Words("Rank", Theme.Body2, Theme.Mist, atStart: true, wraps: true) { Term = rank });
        if (member.user is { } player)
        {
            picture.Component.SetUser(player);
            name.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        }
        // The arrow marks rows that lead to the drawer. A row that may not be changed and has no
        // player data does nothing.
        if (MayChange(member, party))
        {
            row.Clicked.Add(() => PartyProfileController.OnMembersListItemClick.Raise(member));
            row.End.Add(new Icon("arrow-right", Theme.Mist, Theme.IconSize.Small));
        }
        else if (member.user is { } other)
            row.Clicked.Add(() => CoplayersHelper.GetUser(other.id));
        return row;
    }

    /// <summary>
    /// The creator is tested first, so he is called creator even if he counts as an admin too.
    /// </summary>
    static string? TermOf(PartyUser member) =>
        member.IsCreator() ? "parties.member_type.creator"
        : member.IsAdmin() ? "parties.member_type.admin"
        : null;

    /// <summary>
    /// Rules out the creator, the player's own row, and viewers who are outsiders or ordinary
    /// members.
    /// </summary>
    static bool MayChange(PartyUser member, Party party) =>
        !member.IsCreator() && member.Id != SignedIn.User?.id && party.IamMember() && !party.IamNormalMember();
}
