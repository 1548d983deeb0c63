/*
 * Lists the members of the open party under a header with two counts and an invite button. Build
 * attaches the count texts to labels that the header already has. Once enabled, the component
 * follows the current party, and Render writes the counts and builds all rows anew from
 * PartyMemberRenderer, adding the invitation block if the party is empty.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Views;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>All members of the open party, with a button that asks others in.</summary>
sealed class PartyMembersSectionRenderer : Component
{
    public required LocalizedText partyMembersCountText { get; init; }
    public required LocalizedText partyAdminsCountText { get; init; }
    public required SceneObject partyMembersListContainer { get; init; }

    public static SceneObject Build()
    {
        var rows = new Column("Members", Theme.Space.Step) { ExpandsWidth = true };
        var section = new PartyMembersSectionRenderer
        {
            partyMembersCountText = new(),
            partyAdminsCountText = new(),
            partyMembersListContainer = rows,
        };
        var header = new SectionHeader("Header")
        {
            End =
            {
                new DesignButton("AddMember")
                {
                    Term = "parties.invite",
                    Size = Shared.UI.DesignSystem.Buttons.ButtonSize.Small,
                    Clicked = { PartyHelper.InviteToParty },
                },
            },
        };
        // Title shows the number of members and Count the number of admins.
        header.Title.Object.Components.Add(section.partyMembersCountText);
        header.Count.Object.Components.Add(section.partyAdminsCountText);
        return new Column("MembersSection", Theme.Space.Step)
        {
            ExpandsWidth = true,
            Components = { section },
            Children = { header, rows },
        };
    }

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, state => state.GetState<PartyState>().currentParty, Render);

    void Render(Party? party)
    {
        // The rows of the last party stay until another one comes.
        if (party is null)
            return;
        PartyInfoRenderer.ShowSize(partyMembersCountText, party);
        // Counts whoever IsAdmin accepts, the same test that the member drawer uses for its
        // buttons.
        var admins = party.party_users.Count(member => member.IsAdmin());
        partyAdminsCountText.SetParameter("VALUE", admins.ToString(CultureInfo.InvariantCulture));
        // Given as a number beside the text parameter: two admins set VALUE to the text 2 and
        // Count to 2.
        partyAdminsCountText.Count = admins;
        partyAdminsCountText.Term = "parties.info.admins";
        // Rows are not updated in place. If the old ones stayed, each change of the party would
        // repeat the whole list.
        partyMembersListContainer.DestroyChildrenNow();
        foreach (var member in party.party_users)
            partyMembersListContainer.Children.Add(PartyMemberRenderer.Build(member, party));
        // Follows the rows, so the player's own entry stays above the invitation.
        if (party.IsEmpty())
            partyMembersListContainer.Children.Add(EmptyPartyKelvoSection.Build());
    }
}
