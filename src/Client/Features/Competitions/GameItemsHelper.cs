using System.Globalization;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The tickets that pay for a competition in place of tokens. Only those count whose items are known: see <see cref="PlayersItems"/>.</summary>
public static class GameItemsHelper
{
    const int MostWasted = 9_999_999;

    public static int NumberOfAvailableTickets(IReadOnlyList<CompetitionTicket>? tickets) => Count(tickets, _ => true);

    /// <summary>A ticket counts for each game that its own one is named after, although it may not pay there.</summary>
    public static int NumberOfAvailableTickets(IReadOnlyList<CompetitionTicket>? tickets, string gameModule) =>
        Count(tickets, item => IsGeneric(item) || item.game_module!.Contains(gameModule, StringComparison.Ordinal));

    /// <param name="gameModule">None for tickets of any kind.</param>
    public static bool HasCompetitionTickets(User user, string? gameModule) =>
        (
            string.IsNullOrEmpty(gameModule)
                ? NumberOfAvailableTickets(user.competition_tickets)
                : NumberOfAvailableTickets(user.competition_tickets, gameModule)
        ) > 0;

    /// <summary>The ticket for any game that pays the fee and wastes the least.</summary>
    public static Item? GetCompetitionTicket(int? entryFee, IReadOnlyList<CompetitionTicket>? tickets) =>
        Choose(entryFee, tickets, IsGeneric);

    /// <summary>The same among the tickets for one game alone.</summary>
    public static Item? GetCompetitionTicket(int? entryFee, IReadOnlyList<CompetitionTicket>? tickets, string? gameModule) =>
        Choose(entryFee, tickets, item => !IsGeneric(item) && item.game_module == gameModule);

    /// <summary>How many kinds of tickets the player has that pay the fee. There is nothing to pay without one.</summary>
    public static int GetCompetitionTicketCount(int? entryFee, string? gameModule) =>
        entryFee is null or 0
            ? 0
            : CompetitionTickets(SignedIn.User?.competition_tickets)
                .Count(item => (IsGeneric(item) || item.game_module == gameModule) && ValueOf(item) >= entryFee);

    /// <summary>The highest fee that the ticket pays.</summary>
    internal static int ValueOf(Item ticket) => int.TryParse(ticket.custom_value, CultureInfo.InvariantCulture, out var value) ? value : 0;

    static int Count(IReadOnlyList<CompetitionTicket>? tickets, Func<Item, bool> isUsable) =>
        (tickets ?? []).Where(ticket => Find(ticket) is { } item && isUsable(item)).Sum(ticket => ticket.count);

    /// <summary>Of equals the last one goes first.</summary>
    static Item? Choose(int? entryFee, IReadOnlyList<CompetitionTicket>? tickets, Func<Item, bool> isUsable) =>
        CompetitionTickets(tickets)
            .Where(item => isUsable(item) && (long)ValueOf(item) - entryFee is >= 0 and <= MostWasted)
            .Reverse()
            .MinBy(ValueOf);

    static IEnumerable<Item> CompetitionTickets(IReadOnlyList<CompetitionTicket>? tickets) =>
        (tickets ?? []).Select(Find).OfType<Item>().Where(item => item.applies_on == ItemsHelpers.AppliesOn.Competition);

    static bool IsGeneric(Item item) => string.IsNullOrEmpty(item.game_module);

    static Item? Find(MiniItem ticket) => ItemsHelpers.GetItem(ticket.id);
}
