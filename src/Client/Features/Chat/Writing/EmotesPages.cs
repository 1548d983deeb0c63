using Quorzel.Interface;

namespace Quorzel.Shared.UI.Chat;

/// <summary>All emotes that the player may send, those at hand first.</summary>
static class EmotesPages
{
    const int Columns = 4,
        Rows = 2;
    const float Slot = 208,
        Emote = 150,
        Gap = 16,
        Width = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin;

    public static SceneObject Build()
    {
        var names = QuickChatHelper.FetchActiveChatEmotes().Concat(EmotesHelper.QuickReactEmotes).Concat(EmotesHelper.MyEmotesNames);
        var pages = names.Distinct().Chunk(Columns * Rows).Select(Page).ToArray();
        return new PageSlider("EmotesPages", Rows * Slot + Gap, pages);
    }

    static SceneObject Page(string[] names)
    {
        // The slider turns its pages as a whole.
        var grid = new GridGroup
        {
            CellSize = new(Slot),
            Spacing = new(Gap),
            Limit = GridLimit.Columns,
            LimitCount = Columns,
            Alignment = Alignment.UpperCenter,
        };
        var page = new SceneObject("Page")
        {
            Components =
            {
                grid,
                new LayoutElement { PreferredWidth = Width },
            },
        };
        foreach (var name in names)
            page.Children.Add(EmoteUI.Build(name));
        return page;
    }

    /// <summary>Sends its emote. Then all of them rest for a while.</summary>
    sealed class EmoteUI : Component
    {
        const int RestSeconds = 4;

        public required Button button { get; init; }
        public required EmotePicture picture { get; init; }
        public required string emote { get; init; }

        public static SceneObject Build(string name)
        {
            var picture = new EmotePicture(Emote);
            var slot = new GenericButton(name) { Surface = Theme.Panel, Children = { picture } };
            slot.Components.Add(
                new EmoteUI
                {
                    button = slot.Button,
                    picture = picture,
                    emote = name,
                }
            );
            return slot;
        }

        protected override void WhenEnabled()
        {
            picture.Component.Show(emote);
            UpdateEmoteInteractable(!EmotesHelper.AreEmotesDisabled);
            Listen(button.Clicked, Send);
            Listen(ChatEventsManager.GetEvent<bool>(ChatEventsManager.EventName.UpdateEmoteInteractable), UpdateEmoteInteractable);
        }

        void UpdateEmoteInteractable(bool canBeSent) => button.Interactable = canBeSent;

        void Send()
        {
            EmotesHelper.DisableEmotesForSeconds(RestSeconds);
            ChatActions.SendEmoteFromDeck(emote);
        }
    }
}
