using System.Numerics;
using Quorzel.Interface;
using Quorzel.Rules.Deal;

namespace Quorzel;

/// <summary>A sentence on the cloth: what was just done to whom, or what a card does that the player has pressed.</summary>
sealed class DealNotice : Component
{
    const float Lasts = 5,
        Width = 440,
        Picture = 88;

    public required LocalizedText text { get; init; }
    public required Image picture { get; init; }

    public static SceneObject Build(out DealNotice notice)
    {
        notice = new()
        {
            text = new Words("Text", Theme.Caption1, Theme.Ivory, wraps: true) { Grows = true }.Component,
            picture = new Artwork(null, Picture).Image,
        };
        return new Row("Notice", 16, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Transform =
            {
                Pivot = new(0.5f, 0),
                AnchoredPosition = DealLayout.Told,
                Size = new Vector2(Width, 0),
            },
            Padding = new(20, 16),
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night,
                    Radius = Theme.Radius.Button,
                    Shadow = Theme.Rest,
                    TakesRays = false,
                },
                new ContentFitter { Height = Fit.Preferred },
                notice,
            },
            Children = { notice.picture.Object, notice.text.Object },
        };
    }

    /// <summary>The term that says what a card is good for.</summary>
    public static string TermOf(DealCard face) =>
        "deal.does."
        + face switch
        {
            { IsJoker: true } => "joker",
            { IsWild: true } => "wildcard",
            { IsAction: false } => face.Type,
            { Name: "rent" } when face.Fits(DealCard.All) => "rent_all",
            _ => face.Name,
        };

    public void Explain(int card) => Show(TermOf(DealGame.Current.List[card]), card);

    /// <summary>Says why an action card came back from the pile.</summary>
    public void Refuse(int card) => Show("deal.useless", card);

    public void Tell(DealNews news)
    {
        text.SetParameter("WHO", NameOf(news.Who));
        text.SetParameter("WHOM", NameOf(news.Whom));
        text.SetParameter("SUM", $"{news.Sum}");
        Show(news.Term, news.Card);
    }

    public void Hide() => Object.SetActive(false);

    void Show(string term, int? card)
    {
        text.Term = term;
        picture.Object.SetActive(card is not null);
        if (card is { } value)
            picture.Sprite = Resources.Load<Sprite>(CardDesign.Current.MiniFace(value));
        Object.SetActive(true);
        Layouts.Mark(Transform);
        CancelCalls(Hide);
        CallLater(Hide, Lasts);
    }

    /// <summary>In one piece: among words of the other direction, its parts would end up on two lines in the wrong order.</summary>
    static string NameOf(int seat) => (GameStore.GetPlayer(seat)?["login"].ToText() ?? "").Replace(' ', '\u00A0');
}
