using Quorzel.Chat;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel.Models;

/// <summary>What a chat message carries besides text.</summary>
public class BubbleData
{
    public ChatGameBubble? game_data;
    public ChatCompetitionBubble? competition_data;
    public ChatEventBubble? event_data;
    public ChatEventGiftedBubble? gifted_event_data;
    public SocialGiftingModels.ChatSocialGiftBubble? gift_data;
    public ChatEmoteBubble? emote_data;
    public ChatBubbleImage? image;
    public ChatVoice? voice;
    public PartyLog? party_log;
    public Banner? banner;
    public RewardBundle? reward_bundle;
    public string? term;
    public string? btn_term;
    public string? deep_link;

    public BubbleData Clone()
    {
        var copy = (BubbleData)MemberwiseClone();
        copy.game_data = game_data?.Clone();
        copy.competition_data = competition_data?.Clone();
        copy.event_data = event_data?.Clone();
        copy.gifted_event_data = gifted_event_data?.Clone();
        copy.emote_data = emote_data?.Clone();
        copy.image = image?.Clone();
        copy.voice = voice?.Clone();
        copy.reward_bundle = reward_bundle?.Clone();
        return copy;
    }
}
