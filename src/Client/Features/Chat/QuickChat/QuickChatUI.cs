using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>The panel of emotes and phrases that rises at a table. What is at hand comes first, and all the rest on further pages.</summary>
sealed partial class QuickChatUI : GenericPopupRenderer
{
    const int EmotesAtHand = 8,
        PhrasesAtHand = 9,
        EmoteColumns = 4,
        PhraseColumns = 3,
        FewEmotes = 4;

    public required PageStrip Emotes { get; init; }
    public required PageStrip Phrases { get; init; }
    public required GenericButton NextButton { get; init; }
    public required GenericButton MuteButton { get; init; }

    /// <summary>Phrases have pages too, and fill up the first one.</summary>
    public required bool IsNewer { get; init; }

    readonly SeatRise seat = new();

    public override void Load(PopupParams raw)
    {
        FillEmotes();
        FillPhrases();
        NextButton.Object.SetActive(Emotes.Component.PageCount > 1);
        NextButton.Component.OnClickWithNoThrottle(() => Emotes.Component.GoTo((Emotes.Component.Page + 1) % Emotes.Component.PageCount));
        MuteButton.Object.SetActive(!GameStore.IsEmpty() && !GameStore.InState("after_hands"));
        MuteButton.Component.OnClick(MuteQuickChat);
        RenderButtons(!EmotesHelper.AreEmotesDisabled);
        Layouts.Rebuild(Transform);
        seat.Begin(Transform.Size.Y);
    }

    public override void OnPopupDismissed() => seat.End();

    protected override void WhenEnabled() =>
        Listen(ChatEventsManager.GetEvent<bool>(ChatEventsManager.EventName.UpdateEmoteInteractable), RenderButtons);

    void MuteQuickChat()
    {
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.MuteQuickChat(QuickChatHelper.TableChannel, true));
        GameEventManager.TriggerEvent("change:buttons");
        PopupsScheduler.Dismiss(QuickChatHelper.PanelId);
    }

    /// <summary>Whoever has just said something waits for a while.</summary>
    void RenderButtons(bool enabled)
    {
        foreach (var slot in Object.GetAllInChildren<QuickChatSlot>(includeInactive: true))
            slot.Button.Interactable = enabled;
    }

    void FillEmotes()
    {
        var atHand = QuickChatHelper.FetchActiveChatEmotes();
        List<string> all = [.. atHand.Concat(IsNewer ? EmotesHelper.QuickReactEmotes : []).Concat(EmotesHelper.MyEmotesNames).Distinct()];
        var first = all.Take(EmotesAtHand).Select(EmoteSlot).ToList();
        var room = first.Count < FewEmotes ? FewEmotes : EmotesAtHand;
        while (first.Count < room)
            first.Add(FreeSlot("emote", "store.chat_box.more_emotes_tooltip"));
        Emotes.Add(EmoteColumns, 2, first);
        // Older pages hold half as many again, and smaller ones.
        var columns = IsNewer ? EmoteColumns : EmoteColumns * 3 / 2;
        foreach (var names in all.Skip(EmotesAtHand).Chunk(2 * columns))
            Emotes.Add(columns, 2, [.. names.Select(EmoteSlot)]);
    }

    void FillPhrases()
    {
        var atHand = QuickChatHelper.FetchActiveChatPhrasesModel();
        var all = IsNewer ? [.. atHand.Concat(QuickChatHelper.Offered).Distinct()] : atHand;
        foreach (var phrases in all.Chunk(PhrasesAtHand).DefaultIfEmpty([]))
        {
            var slots = phrases.Select(PhraseSlot).ToList();
            if (slots.Count < PhrasesAtHand)
                slots.Add(FreeSlot("plus", "ingame.quick_chat_phrase.customize"));
            Phrases.Add(PhraseColumns, PhraseColumns, slots);
        }
    }

    static SceneObject EmoteSlot(string name)
    {
        var picture = new EmotePicture(EmoteSize);
        picture.Component.Show(name);
        var slot = new GenericButton(name)
        {
            Surface = Theme.Row,
            Padding = default,
            Children = { picture },
        };
        slot.Components.Add(new QuickChatSlot { Button = slot.Button });
        slot.Clicked.Add(() => QuickChatHelper.SendEmote(name));
        return slot;
    }

    static SceneObject PhraseSlot(QuickChatPhraseModel phrase)
    {
        var label = Theme.ButtonS.Label(Theme.Ivory);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, Theme.ButtonS.Size, SmallestPhrase);
        var text = new Words("Phrase", label)
        {
            Components =
            {
                new OurTextFixer(),
                new LayoutElement
                {
                    Width = 0,
                    FlexibleWidth = 1,
                    FlexibleHeight = 1,
                },
            },
        };
        label.Text = phrase.content ?? "";
        var slot = new GenericButton($"Phrase{phrase.id}")
        {
            Surface = Theme.Row,
            Padding = new(12, 0),
            Children = { text },
        };
        slot.Components.Add(new QuickChatSlot { Button = slot.Button });
        slot.Clicked.Add(() => QuickChatHelper.SendPhrase(phrase));
        return slot;
    }

    /// <summary>Room for something more to say, which tells where that comes from.</summary>
    static SceneObject FreeSlot(string icon, string hint)
    {
        var slot = new GenericButton("Free")
        {
            Surface = Theme.Panel,
            Icon = icon,
            IconColor = Theme.Mist,
        };
        slot.Clicked.Add(() => ToastMessage.ShowText(I18n.T(hint)));
        return slot;
    }
}

/// <summary>A button that says something at the table.</summary>
sealed class QuickChatSlot : Component
{
    public required Button Button { get; init; }
}
