using Quorzel.Interface;

namespace Quorzel;

/// <summary>
/// The emotes or the phrases at hand, where the player finds them at every table. While another one is offered, the
/// places wobble, and the one that is pressed takes it.
/// </summary>
sealed class QuickChatPlaces : Component
{
    const int EmoteColumns = 4,
        PhraseColumns = 3;
    const float Filled = 0.8f;

    readonly List<QuickChatItem> items = [];
    SceneObject? rows;
    QuickChatItem? offered;

    public required bool AreEmotes { get; init; }

    /// <summary>Of all rows together.</summary>
    public required float Height { get; init; }

    int Columns => AreEmotes ? EmoteColumns : PhraseColumns;

    int Count => AreEmotes ? QuickChatHelper.EmotePlaces : QuickChatHelper.PhrasePlaces;

    public static QuickChatPlaces Build(bool areEmotes, float height)
    {
        var places = new QuickChatPlaces { AreEmotes = areEmotes, Height = height };
        _ = new Column(areEmotes ? "EmotePlaces" : "PhrasePlaces")
        {
            Group = { ExpandsWidth = true, ExpandsHeight = true },
            Components =
            {
                places,
                new LayoutElement
                {
                    LayoutPriority = 2,
                    Height = height,
                    FlexibleHeight = 0,
                },
            },
        };
        return places;
    }

    /// <param name="item">None ends the offer.</param>
    public void Offer(QuickChatItem? item)
    {
        offered = item;
        foreach (var place in items)
            place.Wobbles = item is not null;
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state =>
                AreEmotes
                    ? string.Join('|', QuickChatHelper.FetchActiveChatEmotes())
                    : string.Join('|', QuickChatHelper.FetchChatPhrases()),
            _ => Draw()
        );

    protected override void WhenDisabled() => Offer(null);

    void Draw()
    {
        Offer(null);
        rows.OrNull()?.Destroy();
        items.Clear();
        var lines = Count / Columns;
        items.AddRange(
            AreEmotes
                ? QuickChatHelper
                    .FetchActiveChatEmotes()
                    .Select(emote => new MyEmoteItem(emote, Filled * (Height - (lines - 1) * Theme.Space.BetweenTargets) / lines))
                : QuickChatHelper.FetchActiveChatPhrasesModel().Select(static phrase => new ChatPhraseItem(phrase))
        );
        while (items.Count < Count)
            items.Add(new FreePlace(AreEmotes ? "emote" : "plus"));
        foreach (var item in items)
            item.Clicked.Add(() => Press(item));
        Object.Children.Add(rows = EqualCells.Build("Places", Columns, lines, items.ConvertAll(static item => item.Object)));
    }

    void Press(QuickChatItem place)
    {
        if (offered is { } item)
            item.TakePlaceOf(place);
        else
            place.Play();
    }
}
