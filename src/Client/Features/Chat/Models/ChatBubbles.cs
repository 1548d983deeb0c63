namespace Quorzel.Models;

/// <summary>An invitation to a table.</summary>
public class ChatGameBubble
{
    public long id;
    public string? game_module;
    public bool no_leaving;
    public int game_speed;
    public bool voice_chat;
    public bool public_chat;

    public ChatGameBubble Clone() => (ChatGameBubble)MemberwiseClone();
}

/// <summary>An invitation to a competition.</summary>
public class ChatCompetitionBubble
{
    public long id;
    public int prize;
    public int rounds;
    public int entry;
    public int max_seats;
    public string? game_module;
    public string? reward_type;
    public string? reward_image_url;
    public bool? party_paid_feature_competition;

    public ChatCompetitionBubble Clone() => (ChatCompetitionBubble)MemberwiseClone();
}

/// <summary>A club member asks for event hearts.</summary>
public class ChatEventBubble
{
    public int request_id;
    public int revival_cost;
    public string? name;

    public ChatEventBubble Clone() => (ChatEventBubble)MemberwiseClone();
}

/// <summary>Event hearts were given.</summary>
public class ChatEventGiftedBubble
{
    public string? title;
    public string? name;
    public int hearts_count;

    public ChatEventGiftedBubble Clone() => (ChatEventGiftedBubble)MemberwiseClone();
}
