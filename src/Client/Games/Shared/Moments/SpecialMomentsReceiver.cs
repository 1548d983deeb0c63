/*
 * Listens to the table's animation commands, takes a special moment out of them and plays the
 * effects that the cache holds for its item. Those for the table, the area and the avatar start at
 * once; the card's waits until the card has come to rest, and the vibration and the shaking follow
 * it. Build puts this component, the cache and the charging controller on one object, where they
 * find each other.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.SpecialMoments;

/// <summary>Plays the moments that the server announces: on the card, the table, and where the player sits.</summary>
public sealed class SpecialMomentsReceiver : Component
{
    const float OwnArea = 0.25f,
        OthersArea = 0.5f;

    /// <summary>In which a card comes to rest, whatever happens to it.</summary>
    const float LongestFlight = 1.5f;

    /// <summary>The part of a table that plays moments, and charges the player's own. None where he has switched them off.</summary>
    public static SceneObject? Build()
    {
        var (shows, plays) = (SignedIn.Settings is { show_special_moments: true }, SignedIn.Settings is { can_play_special_moment: true });
        // Either setting is enough to need the cache. With only the second, the player can charge
        // cards but sees no announced moments.
        if (!shows && !plays || GameStore.recording)
            return null;
        var moments = new SceneObject("SpecialMoments") { Components = { new SpecialMomentsCachingController() } };
        if (shows)
            moments.Components.Add(new SpecialMomentsReceiver());
        if (plays)
            moments.Components.Add(new SpecialMomentsController());
        return moments;
    }

    protected override void WhenEnabled() => Listen(GameStore.OnHandleAnimationCmds, PlaySpecialMoment);

    /// <summary>One of a batch is enough.</summary>
    void PlaySpecialMoment(JArray commands)
    {
        // A command is a list with its kind first, the animation's name third and its data fourth.
        // A batch without a fitting one is passed over.
        if (
            commands
                .FirstOrDefault(static command => command[0].ToText() == "playAnimation" && command[2].ToText() == "play_special_moment")
                ?[3]
            is JObject announced
        )
            PlayMoment(Json.Read<SpecialMoment>(announced)!).Forget();
    }

    async Task PlayMoment(SpecialMoment moment)
    {
        var item = await ItemsHelpers.GetItemAsync(moment.moment_item);
        // The object may have gone while the item was fetched.
        if (this == null || item?.special_moment_item_detail?.addressables is not { } addresses)
            return;
        var cache = Object.Get<SpecialMomentsCachingController>()!;
        // The card is left out because it has to be waited for, and the effects before a move
        // because they belong to the one who charges.
        foreach (
            var key in addresses.Keys.Where(static key => key != SpecialMomentsHelper.CardKey && !SpecialMomentsHelper.IsPreMoment(key))
        )
            cache.GetInfo(key, item.id)?.Play(GetTransformToPlayOn(key, moment));
        if (cache.GetInfo(SpecialMomentsHelper.CardKey, item.id) is { } onCard)
        {
            var card = GetTransformToPlayOn(SpecialMomentsHelper.CardKey, moment);
            await WaitForCardToStopMoving(card);
            if (this == null || onCard == null)
                return;
            // A card that vanished during the wait leaves the effect to play on this object
            // instead.
            onCard.Play(card.OrNull() ?? Object);
            SpecialMomentsHelper.HandleCardHitHaptic(item, force: false);
        }
        SpecialMomentsHelper.ShakeTable(SpecialMomentsHelper.GetCameraShakeAmount(item));
        // Only the player's own moment uses up his charge. The controller is missing if he may not
        // play moments.
        if (moment.player_index == GameStore.GetMyIndex())
            Object.Get<SpecialMomentsController>().OrNull()?.ClearOnPlayEffects();
    }

    /// <summary>
    /// Whatever cannot be found, such as a card without an id, falls back to this object, so there
    /// is always a place to play.
    /// </summary>
    SceneObject GetTransformToPlayOn(string key, SpecialMoment moment) =>
        key switch
        {
            SpecialMomentsHelper.CardKey when moment.card_id is { } card => SpecialMomentsHelper.GetCardObject(card),
            SpecialMomentsHelper.TableKey => Table,
            SpecialMomentsHelper.PlayerAvatarKey => AvatarOf(moment.player_index),
            SpecialMomentsHelper.PlayerAreaKey => AreaOf(moment.player_index),
            _ => null,
        } ?? Object;

    [ReturnsAlive]
    static SceneObject? Table => Scenes.FindFirst<GameTable>()?.Object;

    static SceneObject? AvatarOf(int seat) => Scenes.FindWithTag(QuickChatHelper.ResolveSeatReference(seat));

    /// <summary>Between the middle of the table and the player.</summary>
    SceneObject AreaOf(int seat)
    {
        var name = $"PlayerArea{seat}";
        // Found again by its name, so each seat has one area, which is placed anew each time.
        if (Object.Find(name) is not { } area)
            Object.Children.Add(area = new(name));
        var (middle, isMine) = (Table?.Transform.Position ?? default, GameStore.IAmPlaying() && seat == GameStore.GetMyIndex());
        var way = (AvatarOf(seat)?.Transform.Position ?? middle) - middle;
        // With the middle at 0 and the avatar at (4, -8), another player's area lies halfway, at
        // (2, -4), and the player's own a quarter of the way and straight below or above the
        // middle, at (0, -2). Without an avatar the way is 0 and the area is the middle.
        area.Transform.Position = middle + (isMine ? OwnArea * way with { X = 0 } : OthersArea * way);
        return area;
    }

    static async Task WaitForCardToStopMoving(SceneObject card)
    {
        // NaN equals nothing, so the first comparison never takes the card for resting; it takes
        // the same position in two frames running. The time limit ends the wait for a card that
        // keeps moving.
        var (before, until) = (new Vector3(float.NaN), Time.SinceStart + LongestFlight);
        while (card != null && card.Transform.Position != before && Time.SinceStart < until)
        {
            before = card.Transform.Position;
            await Wait.NextFrame;
        }
    }
}
