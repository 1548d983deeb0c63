namespace Quorzel;

/// <summary>Who helps players: sections of answers, and people behind them.</summary>
public interface ISupportDesk
{
    void Install(SupportConfiguration configuration);

    void SetLanguage(string code);

    void Login(SupportLogin player);

    void RegisterPushToken(string token);

    /// <summary>Takes a message that the desk has pushed to the player.</summary>
    void HandlePush(IReadOnlyDictionary<string, string> data);

    /// <summary>Tells how many answers the player has not read.</summary>
    void RequestUnreadCount(Action<int> tell);

    void ShowSection(string sectionPublishId, SupportConfiguration configuration);

    void ShowAll(SupportConfiguration configuration);
}

/// <param name="enableContactUs">When the player is offered to write.</param>
/// <param name="cifs">What the desk is told of the player.</param>
public sealed record SupportConfiguration(string enableContactUs, IReadOnlyDictionary<string, SupportField> cifs);

public readonly record struct SupportField(string type, string value);

public sealed record SupportLogin(string userId, string userEmail, string userAuthToken, string userName);
