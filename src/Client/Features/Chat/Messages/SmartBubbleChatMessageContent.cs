using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.SocialGifting;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Says what a card tells, and does what it offers. Guests of a club are asked to join it first.</summary>
sealed class SmartBubbleChatMessageContent : Component
{
    /// <summary>Of what is said about a gift.</summary>
    const int LongestLine = 49;

    const string LivesPopup = "lives_renew_confirm";
    const float MovesAt = 0.1f;

    public required RoundedImage face { get; init; }
    public required Image picture { get; init; }
    public required HarfBuzzText title { get; init; }
    public required HarfBuzzText details { get; init; }
    public required SceneObject facts { get; init; }
    public required DesignButton button { get; init; }

    BubbleData? shown,
        moving;
    AnimatedGift? animatedGift;

    static Group? Club => UniduxWrapper.State.GetState<ClubsState>().currentGroup;

    static bool IsGuest => SignedIn.User is { } player && ClubsHelper.IsGuest(Club, player);

    /// <summary>Of several things that a message carries, the last one counts.</summary>
    public void Render(ChatMessage message)
    {
        shown = message.bubble_data;
        if (moving != shown)
            PutGiftAway();
        Show("info", "");
        if (shown?.gift_data is { } gift && GiftsHelper.IsClubsTriggerActive())
            SetSocialGiftingEvent(gift);
        else if (shown?.gifted_event_data is { } lives)
            Show("heart-full", lives.name, lives.title, [("heart-full", lives.hearts_count.Grouped())]);
        else if (shown?.event_data is { } request)
            SetEvent(request, message);
        else if (shown?.competition_data is { } competition)
            SetCompetition(competition);
        else if (shown?.game_data is { } game)
            SetGame(game);
    }

    /// <summary>Once more, and this time it is heard.</summary>
    public void PlayGift() => animatedGift.OrNull()?.PlayAnim(playAudio: true);

    void SetGame(ChatGameBubble game)
    {
        Show(
            null,
            I18n.T("games." + game.game_module, applyRTL: false),
            null,
            [
                (
                    "timer",
                    game.game_speed switch
                    {
                        8 => "8",
                        20 => "20",
                        _ => "45",
                    }
                ),
                (game.no_leaving ? "seat-kept" : null, ""),
                (game.voice_chat ? "microphone" : null, ""),
                (game.public_chat ? "chat" : "chat-mute", ""),
            ]
        );
        SetPicture(Resources.Load<Sprite>("GameIcons/" + game.game_module));
        Offer("chat.join_table", () =>
        {
            // A club rules only over what is said in it.
            if (
                ChatHelper.IsCurrentChatOfType(ChatHelper.CLUB_CHAT)
                && SignedIn.User is { } player
                && !ClubsHelper.guestCanPlayGames(Club, player)
            )
                GuestQuestion.Ask();
            else
                GamesHelper.RedirectToGame(game.id, recording: false);
        });
    }

    void SetCompetition(ChatCompetitionBubble competition)
    {
        var prize = competition.reward_type == "xps" ? Plain(competition.prize) : competition.prize.Grouped();
        var prizeIcon = competition.reward_type switch
        {
            "xps" => "star",
            "item" => "gifts",
            "zorva" => "crown",
            _ => "coin",
        };
        Show(
            competition.reward_type is "xps" or "item" or "zorva" ? prizeIcon : "trophy",
            I18n.T("games." + competition.game_module, applyRTL: false),
            null,
            [("trophy", null), (prizeIcon, prize), ("open", competition.entry.Grouped()), ("friends", Plain(competition.max_seats))]
        );
        if (competition.party_paid_feature_competition == true)
            ChatCard.Party.Cover(face);
        if (competition is { reward_type: "item", reward_image_url: { Length: > 0 } url })
            LoadPicture(url);
        Offer("chat.see_competition", () =>
        {
            if (IsGuest)
                GuestQuestion.Ask();
            else
                CompetitionActions.GoToRoom(competition.id);
        });
    }

    void SetEvent(ChatEventBubble request, ChatMessage message)
    {
        Show("heart-full", request.name, $"{message.user?.login} {I18n.T("chat.request_life", applyRTL: false)}");
        // Nobody gives himself any.
        if (message.IsMyMessage())
            return;
        Offer("chat.give_lives", () =>
        {
            if (IsGuest)
                GuestQuestion.Ask();
            else
                AskToGive(request);
        });
    }

    void SetSocialGiftingEvent(SocialGiftingModels.ChatSocialGiftBubble gift)
    {
        var names = new Dictionary<string, string>
        {
            ["SENDER"] = gift.sender ?? "",
            ["POINTS"] = Plain(gift.value),
            ["RECEIVER"] = gift.receiver ?? "",
            ["COUNT"] = Plain(gift.count),
        };
        var line = gift.bulk
            ? $"{Say("social_gifting.bulk_send_gift_club_chat.gift_count", gift.count)} {Say("social_gifting.bulk_send_gift_club_chat.points_count", gift.value)}"
            : Say("social_gifting.send_gift_club_chat", gift.value);
        Show("gifts", null, Shortened(line));
        LoadPicture(gift.gift?.image);
        if (
            moving != shown
            && GiftsHelper.IsAnimatedGiftsEnabled()
            && GiftsHelper.IsInClubAnimatedGiftsEnabled()
            && GiftsHelper.IsAnimatedGift(gift.gift)
        )
            Animate(gift.gift!);

        string Say(string term, int count) => I18n.T(term, names, applyRTL: false, count: count);
    }

    void Animate(SocialGiftingModels.Gift gift)
    {
        var mine = moving = shown;
        GiftsHelper
            .LoadAnimatedGift(picture, gift.asset_name, made =>
            {
                if (made == null)
                    return;
                if (mine != moving)
                {
                    // The row shows something else by now.
                    made.Destroy();
                    picture.Enabled = animatedGift == null;
                    return;
                }
                made.Transform.Pivot = made.Transform.Pivot with { Y = MovesAt };
                animatedGift = made.Get<AnimatedGift>();
                animatedGift!.Init(gift, autoPlay: true);
            })
            .Forget();
    }

    void PutGiftAway()
    {
        animatedGift.OrNull()?.Object.Destroy();
        (moving, animatedGift, picture.Enabled) = (null, null, true);
    }

    /// <summary>Shortened as it was typed: what has been put in order for the eye would lose its beginning.</summary>
    static string Shortened(string line) => StringHelpers.Start(line, LongestLine);

    void Show(string? icon, string? heading, string? text = null, params ReadOnlySpan<(string? Icon, string? Text)> tells)
    {
        ChatCard.Cloth.Cover(face);
        SetPicture(Icon.Load(icon));
        picture.Color = icon is null ? SkiaSharp.SKColors.White : Theme.BrassLight;
        Write(title, heading);
        Write(details, text);
        details.BeginsAtRight = I18n.IsCurrentLangRTL();
        facts.SetActive(tells.Length > 0);
        for (var i = 0; i < ChatCard.MostFacts; i++)
        {
            var (sign, words) = i < tells.Length ? tells[i] : default;
            var fact = facts.Children[i];
            fact.SetActive(sign is not null && words is not null);
            fact.Children[0].Get<Image>()!.Sprite = Icon.Load(sign);
            fact.Children[1].Get<Label>()!.Text = words ?? "";
            fact.Children[1].SetActive(!string.IsNullOrEmpty(words));
        }
        button.Object.SetActive(false);
    }

    void Offer(string term, Action act)
    {
        button.Object.SetActive(true);
        button.Component.SetText(I18n.T(term));
        button.Component.SetOnClick(new(act));
    }

    void SetPicture(Sprite? sprite) => (picture.Sprite, picture.Color) = (sprite, SkiaSharp.SKColors.White);

    void LoadPicture(string? url)
    {
        var mine = shown;
        ImageLoader.LoadSprite(url, sprite =>
        {
            if (this != null && mine == shown)
                SetPicture(sprite);
        });
    }

    static void Write(HarfBuzzText label, string? text)
    {
        label.Text = text ?? "";
        label.Object.SetActive(label.Text != "");
    }

    static string Plain(int number) => number.ToString(CultureInfo.InvariantCulture);

    static void AskToGive(ChatEventBubble request) =>
        PopupsScheduler.Show(
            new BasePopup(LivesPopup)
            {
                Spends = true,
                Message = I18n.T(
                    "chat.renew_lives_confirmation",
                    new Dictionary<string, string> { ["PRICE"] = Plain(request.revival_cost) }
                ),
                Buttons =
                [
                    new()
                    {
                        Title = I18n.T("chat.give_lives"),
                        Callback = () =>
                        {
                            PopupsScheduler.Dismiss(LivesPopup);
                            GiftingActions.GiftEventLives(request.request_id);
                        },
                    },
                    new() { Title = I18n.T("cancel"), Callback = () => PopupsScheduler.Dismiss(LivesPopup) },
                ],
            }
        );
}
