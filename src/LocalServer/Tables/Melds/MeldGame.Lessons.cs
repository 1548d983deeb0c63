/*
 * Fixes the hands, the deck and the opponent's first burnt cards when the setup asks for a lesson
 * and the game has one. PlanLesson wishes for the hands, LayLesson orders cards that are still in
 * the deck, and ChooseTaught follows the lesson's list by the count in turns. Otherwise Lesson is
 * null and the ordinary choices stand.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Melds;

// A player's first game is laid out so that there is something to learn in every turn.
abstract partial class MeldGame
{
    readonly int[] turns;

    /// <summary>What this game teaches its newcomers, if it does.</summary>
    protected virtual Lesson? OwnLesson => null;

    Lesson? Lesson => Setup.IsLesson ? OwnLesson : null;

    protected override int NextDealer => Lesson is { } lesson ? Next(lesson.Starter) : base.NextDealer;

    void PlanLesson(Lesson lesson)
    {
        for (var seat = 0; seat < Seats; seat++)
            WishFor(seat, lesson.Hands[seat].Select(value => new Card(value)));
    }

    void LayLesson(Lesson lesson)
    {
        Pile("stack_fire", isOpen: true);
        // Each card goes to the front, so the last one ends on top: Drawn 5, 9 with Fire 7 gives
        // 7, 5, 9, and 7 then moves to the fire.
        foreach (var value in lesson.Drawn.Reverse().Append(lesson.Fire))
        {
            var card = Deck.Find(new(value))!;
            Deck.Dealt.Remove(card);
            Deck.Dealt.Insert(0, card);
        }
        Deck.Move(Deck.Dealt[0], Fire);
    }

    /// <summary>
    /// Null makes Choose fall back on ChooseBurnt. That happens past the end of the list, where the
    /// default 0 fails the test, and when the card is not in the hand.
    /// </summary>
    Card? ChooseTaught(int seat) =>
        seat == Lesson.Opponent
        && Owed is null
        && Lesson?.Burnt.ElementAtOrDefault(turns[seat]) is > 0 and var value
        && Hand(seat).Find(new(value)) is { } card
            ? card.Card
            : null;

    void DescribeLesson(JObject state)
    {
        state["ftue"] = Lesson is not null;
        if (OwnLesson is not null)
            state["turns_count"] = new JArray(turns);
    }
}
