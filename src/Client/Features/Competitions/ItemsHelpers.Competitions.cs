using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel;

public static partial class ItemsHelpers
{
    /// <summary>Says what tickets of that game are good for.</summary>
    public static void CompetitionTicketInfo(UserItem userItem, string? gameModule) =>
        CompetitionPopupsHelper.ShowCompetitionTicketInfoPopup(gameModule);
}
