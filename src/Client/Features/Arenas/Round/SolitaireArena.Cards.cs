/*
 * Covers the change of deal with pictures: Sweep lets copies of the old cards fall, DealIn flies
 * in closed copies of the new ones, and TurnOver replaces those that lie open with their faces.
 * Sweep makes the real cards transparent, and they stay so until ShowCards throws the pictures
 * away and brings them back. The calls must come in that order, with the new deal in place before
 * DealIn, since dealt carries the pictures from there to TurnOver. PictureOf makes all the
 * pictures and keeps them in one container.
 */
using System.Numerics;

namespace Quorzel;

// Cards that leave the table and come to it. Their pictures fly; they themselves are put where the state says, unseen.
sealed partial class SolitaireArena
{
    const int Waves = 6;

    /// <summary>How broad a card is that stands on its edge.</summary>
    const float Edge = 0.06f;

    const double BetweenWaves = 0.025,
        Falling = 0.4,
        BetweenCards = 0.017,
        Coming = 0.3,
        Turning = 0.1,
        BetweenTurns = 0.04;

    readonly Random random = Randomness.Generator();
    /// <summary>
    /// Filled by DealIn in the order of flight, read by TurnOver, emptied by ShowCards.
    /// </summary>
    readonly List<(CardController Card, SceneObject Picture)> dealt = [];
    /// <summary>
    /// Holder of all the pictures, made with the first of them, so that destroying it clears away
    /// whatever is still flying.
    /// </summary>
    SceneObject? animationContainer;

    static IEnumerable<CardController> CardsInSight =>
        CardsController.ins is not { } cards ? [] : cards.allCards.Where(card => card.Object.IsActive && card.Transform.LocalScale.X > 0);

    static float TableHeight => TableLayout.Current.Screen.Y / TableLayout.UnitsInWorld;

    /// <summary>All cards fall off the table in waves.</summary>
    /// <returns>How long that takes.</returns>
    double Sweep()
    {
        // ToArray makes the pictures here and now, from the cards as they lie; after the reset
        // below it would be too late.
        var pictures = CardsInSight.Select(card => PictureOf(card, card.Value < 0)).ToArray();
        foreach (var card in CardsController.ins?.allCards ?? [])
            card.Object.GetOrAdd<TransparencyGroup>().Alpha = 0;
        CardsController.ins?.ResetCards();
        random.Shuffle(pictures);
        // With 52 pictures there are 8 to a wave, and the 4 left over make a seventh. Fewer than 6
        // would give 0 and a division by zero, hence at least 1.
        var perWave = Math.Max(1, pictures.Length / Waves);
        for (var i = 0; i < pictures.Length; i++)
        {
            // A division of whole numbers: pictures 0 to 7 start at once, 8 to 15 after 0.025
            // seconds.
            var (picture, after) = (pictures[i], i / perWave * BetweenWaves);
            picture.Get<TransparencyGroup>()!.FadeTo(0, Falling).Ease(Ease.Linear).After(after);
            picture
                .Transform.LocalMoveYTo(picture.Transform.LocalPosition.Y - TableHeight / 2, Falling)
                .Ease(Ease.InCubic)
                .After(after)
                .OnComplete(picture.Destroy);
        }
        // The start of the last wave and its fall: for 52 pictures 6 * 0.025 + 0.4 = 0.55 seconds.
        return pictures.Length == 0 ? 0 : (pictures.Length - 1) / perWave * BetweenWaves + Falling;
    }

    /// <summary>The next deal comes from above, closed.</summary>
    /// <returns>How long that takes.</returns>
    double DealIn()
    {
        dealt.Clear();
        foreach (var card in CardsInSight)
            dealt.Add((card, PictureOf(card, isClosed: true)));
        // Column by column from the left, and the lowest card of a column first. X is rounded to a
        // tenth so that tiny differences do not tear a column apart.
        dealt.Sort(
            (one, other) =>
                (MathF.Round(one.Picture.Transform.LocalPosition.X, 1), one.Picture.Transform.LocalPosition.Y).CompareTo(
                    (MathF.Round(other.Picture.Transform.LocalPosition.X, 1), other.Picture.Transform.LocalPosition.Y)
                )
        );
        for (var i = 0; i < dealt.Count; i++)
        {
            var (place, fade) = (dealt[i].Picture.Transform, dealt[i].Picture.Get<TransparencyGroup>()!);
            var end = place.LocalPosition;
            fade.Alpha = 0;
            // All set off together, but each takes 0.017 seconds longer than the one before, so
            // that they arrive in turn.
            fade.FadeTo(1, BetweenCards * i + 0.2).Ease(Ease.InCubic);
            place.LocalPosition = end with { Y = TableHeight / 2 };
            place.LocalMoveTo(end, BetweenCards * i + Coming).Ease(Ease.OutCubic);
        }
        // The last flight and 0.3 seconds of rest: 52 cards land by 1.167, and 1.467 is returned.
        return Math.Max(0, dealt.Count - 1) * BetweenCards + 2 * Coming;
    }

    /// <summary>Those that lie open show their faces, one after the other: each is drawn then for the first time.</summary>
    /// <returns>How long that takes.</returns>
    double TurnOver()
    {
        var after = 0.0;
        foreach (var (card, back) in dealt.Where(entry => entry.Card.Value >= 0))
        {
            var face = PictureOf(card, isClosed: false);
            var width = card.Transform.LocalScale.X;
            // The face begins as narrow as the back ends, at 0.06 of the width, so that the
            // exchange looks like one card turning.
            face.Transform.LocalScale = face.Transform.LocalScale with { X = Edge * width };
            face.SetActive(false);
            back.Transform.ScaleXTo(Edge * width, Turning)
                .Ease(Ease.InSine)
                .After(after)
                .OnComplete(() =>
                {
                    back.SetActive(false);
                    face.SetActive(true);
                    face.Transform.ScaleXTo(width, Turning).Ease(Ease.OutSine);
                });
            after += BetweenTurns;
        }
        // Both halves of the last turn. After has already gone one step of 0.04 past it, so 7 open
        // cards give 0.48, though the last is done at 0.44.
        return after + 2 * Turning;
    }

    /// <summary>
    /// Also right when a change was broken off halfway, or when there are no pictures at all.
    /// </summary>
    void ShowCards()
    {
        dealt.Clear();
        animationContainer.OrNull()?.Destroy();
        animationContainer = null;
        foreach (var card in CardsController.ins?.allCards ?? [])
            card.Object.GetOrAdd<TransparencyGroup>().Alpha = 1;
    }

    SceneObject PictureOf(CardController card, bool isClosed)
    {
        // Where cards are measured.
        if (animationContainer == null)
            CardsController.ins!.Object.Parent!.Children.Add(animationContainer = new SceneObject("AnimationContainer"));
        // Takes the card's own sorting order, so that the pictures overlap as the cards do.
        var picture = new SceneObject(isClosed ? "BackCard" : "AnimationCard")
        {
            Components =
            {
                new TransparencyGroup { BlocksRays = false },
                new SortingGroup { SortingLayer = SortingLayer.InGame, SortingOrder = card.GetSortingOrder() },
            },
        };
        // Put into the container before it gets its place, because the flights reckon with the
        // local position in there.
        animationContainer.Children.Add(picture);
        (picture.Transform.Position, picture.Transform.LocalScale) = (card.Transform.Position, new Vector3(card.Transform.LocalScale.X));
        // A back with a name is copied from the card with all its siblings, and only the one of
        // that name is left on. Otherwise a single sprite is drawn, closed or with the card's
        // value.
        if (isClosed && card.ActiveCardBack is { Length: > 0 } name)
        {
            foreach (var back in card.backCardsParent.Copy(picture).Children)
                back.SetActive(back.Name == name);
        }
        else
        {
            picture.Children.Add(
                new("Face")
                {
                    Components =
                    {
                        new SpriteRenderer
                        {
                            Sprite = CardsController.ins!.GetCardSprite(isClosed ? CardController.Closed : card.Value, ""),
                            SortingLayer = SortingLayer.InGame,
                        },
                    },
                }
            );
        }
        return picture;
    }
}
