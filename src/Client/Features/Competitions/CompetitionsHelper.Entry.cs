using Quorzel.Models;

namespace Quorzel;

// What the entry may be paid with.
public static partial class CompetitionsHelper
{
    /// <summary>It costs nothing, and the player wants no questions then.</summary>
    public static bool ShouldSkipPaymentPopups(Competition competition) =>
        competition.entry_fee == 0 && SignedIn.Settings is { hide_deduction_popup_for_free_comps: true };

    /// <summary>The ticket for this game alone that pays the entry, or none.</summary>
    public static Item? GetValidGameTicket(Competition competition) =>
        GameItemsHelper.GetCompetitionTicket(competition.entry_fee, GetUser()?.competition_tickets, competition.game_module);

    /// <summary>The ticket for any game that pays the entry, or none.</summary>
    public static Item? GetValidGenericTicket(Competition competition) =>
        GameItemsHelper.GetCompetitionTicket(competition.entry_fee, GetUser()?.competition_tickets);

    public static bool CanJoinWithBothTicketTypes(Competition competition) =>
        IsSystemCompetition(competition) && GetValidGenericTicket(competition) != null && GetValidGameTicket(competition) != null;

    public static bool HaveAtLeastOneTicketTypeForThis(Competition competition) =>
        IsSystemCompetition(competition) && (GetValidGenericTicket(competition) ?? GetValidGameTicket(competition)) != null;

    public static bool CanEnterWithAnyTicket(Competition competition) =>
        CanJoinWithGenericTicket(competition) || CanJoinWithGameTicket(competition);

    public static bool CanJoinWithGenericTicket(Competition competition) =>
        CanJoinWithThisTicket(competition, GetValidGenericTicket(competition));

    public static bool CanJoinWithGameTicket(Competition competition) =>
        CanJoinWithThisTicket(competition, GetValidGameTicket(competition));

    /// <summary>No ticket is spent where nothing is to be paid.</summary>
    public static bool CanJoinWithThisTicket(Competition competition, Item? ticket) =>
        ticket != null
        && competition.entry_fee > 0
        && GameItemsHelper.ValueOf(ticket) >= competition.entry_fee
        && HaveCompetitionsTickets(competition);

    /// <summary>The player has a ticket, whatever it is worth.</summary>
    public static bool HaveCompetitionsTickets(Competition competition) =>
        GetUser() is { } user && GameItemsHelper.HasCompetitionTickets(user, null);
}
