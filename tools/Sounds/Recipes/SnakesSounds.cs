/*
 * Supplies the dice, pawns, creatures, power-ups, music and wind of a snakes and ladders game to
 * Recipes.All. Single sounds are written out in the list, while Hiss, Fall, Steps and Wind compute
 * families of them from a few numbers. A helper returns its take, so an entry can add further
 * strokes, as snake_eat does with two low knocks after its hiss. The two pieces of music come from
 * Songs.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<SnakesSounds>]

namespace Quorzel.Sounds;

/// <summary>The tower of Snakes and Ladders: pawns, creatures and power-ups, its music, and the wind below and above.</summary>
sealed class SnakesSounds : IRecipes
{
    /// <summary>
    /// Both are parts of resource paths; dice sounds lie in a folder of their own, apart from the
    /// board's.
    /// </summary>
    const string Folder = "InGame/SnakesAndLadders/",
        Dies = "InGame/Dice/";

    /// <summary>
    /// Related sounds mirror one another: power_up_shield climbs D4, A4, D5 and power_up_reverse
    /// comes back down through the same notes. ladder_climb rises from 300, while ladder_climb_fail
    /// sinks from 480. The tense music has the shorter beat, .19 against .3.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            .. Thrice(Dies + "dice_roll", turn => Dice(.4, turn)),
            .. Thrice(Dies + "dice_result", turn => new Take(.16, .6).Wood(0, 500 + 30 * turn, 1, .018).Wood(.05, 560, .6, .016)),
            (Dies + "dice_double", new Take(.3, .6).Wood(0, 500, 1, .018).Wood(.05, 560, .6).Note(.1, D5, .07)),
            (Dies + "another_turn_2", Rise(B4, D5)),
            .. Thrice(Folder + "step", turn => new Take(.09, .45).Wood(0, 300 + 24 * turn, 1, .017)),
            (Folder + "player_falling", Fall(.5, 620, 8)),
            (Folder + "player_angry_pass", new Take(.36, .55).Wood(0, 130, 1.2, .04).Wood(.12, 120, 1.2, .04).Wood(.24, 110, 1.2, .04)),
            (Folder + "snake_alerted", Hiss(.5, .1, .5)),
            (Folder + "snake_before_eat", Hiss(.6, .3, .8)),
            (Folder + "snake_eat", Hiss(.3, .02, 1).Wood(.08, 95, 1.6, .06).Wood(.2, 80, 1.2, .06)),
            (Folder + "spike", new Take(.34, .6).Paper(0, .03, 5200, .9).Wood(.01, 880, .6, .05).Wood(.03, 1240, .4, .06)),
            (Folder + "trap_open", new Take(.36, .6).Wood(0, 160, 1.2, .05).Paper(.05, .08, 700, .6, .03)),
            (Folder + "trap_close", new Take(.24, .6).Paper(0, .04, 700, .5).Wood(.1, 190, 1.3, .04)),
            (Folder + "bouncer_open", new Take(.3, .55).Wood(0, 260, .6, .03).Note(.02, D4, .06).Note(.1, A4, .07)),
            (Folder + "bouncer_close", new Take(.16, .4).Wood(0, 220, .8, .03)),
            (Folder + "ladder_climb", Steps(300, 55)),
            (Folder + "ladder_climb_fail", Steps(480, -60)),
            (
                Folder + "lootbox_on_stand",
                new Take(.4, .55).Wood(0, 200, 1, .04).Wood(.07, 420, .5, .02).Note(.12, A4, .08).Note(.22, D5, .09)
            ),
            (Folder + "game_over", new Take(1.2, .6).Note(0, D4, .12).Note(.15, G4, .12).Note(.3, B4, .12).Note(.45, D5, .3)),
            (Folder + "power_ups_activation_card", new Take(.4, .55).Card(0).Note(.06, G4, .08).Note(.16, D5, .1)),
            (
                Folder + "power_up_switch",
                new Take(1.1, .5).Paper(0, .1, 900, .4).Paper(0, .12, 900, .8, .3).Paper(.4, .12, 1300, .8, .3).Note(.9, A4, .08)
            ),
            (Folder + "power_up_shield", new Take(.6, .5).Note(0, D4, .2).Note(.06, A4, .2).Note(.12, D5, .2)),
            (Folder + "power_up_double_the_value", new Take(.4, .55).Note(0, G4, .07).Note(.12, G4, .07).Wood(.2, 560, .7, .018)),
            (
                Folder + "power_up_blizzard",
                new Take(1.6, .45).Paper(0, .2, 2600, .4).Paper(0, .14, 2600, 1, .5).Paper(.4, .14, 3400, .7, .5)
            ),
            (Folder + "power_up_reverse", new Take(.4, .55).Note(0, D5, .07).Note(.1, A4, .07).Note(.2, D4, .1)),
            (Folder + "power_up_reverse_my_effect", new Take(.4, .55).Note(0, A4, .07).Note(.12, D4, .07).Wood(.22, 140, 1, .04)),
            (Folder + "power_up_reverse_opponent_effect", new Take(.24, .4).Note(0, A4, .06).Note(.1, D4, .07)),
            (
                Folder + "power_up_progress",
                new Take(.7, .5)
                    .Wood(0, 400, 1, .02)
                    .Wood(.1, 450, 1, .02)
                    .Wood(.2, 500, 1, .02)
                    .Wood(.3, 560, 1, .02)
                    .Wood(.4, 620, 1, .02)
                    .Wood(.5, 690, 1, .02)
            ),
            (Folder + "power_up_in_slot", new Take(.24, .5).Card(0).Note(.06, D5, .07)),
            (Folder + "power_up_destroy", new Take(.4, .6).Wood(0, 170, 1.2, .04).Paper(.02, .07, 1800, 1)),
            (Folder + "music", Songs.Play(Songs.Rast, 146.83, beat: .3, seed: 21, bars: 12)),
            (Folder + "music_tense", Songs.Play(Songs.Nahawand, 98, beat: .19, seed: 4, bars: 16)),
            (Folder + "cave", Wind(220)),
            (Folder + "air", Wind(900)),
        ];

    /// <summary>
    /// Three layers of noise: a soft onset, the body that carries the swell, and a higher hiss .02
    /// later. Their strengths keep the ratio .4 to 1 to .6, so a gain of .8 gives .32, .8 and .48.
    /// </summary>
    static Take Hiss(double length, double swell, double gain) =>
        new Take(length, .4).Paper(0, .05, 4800, gain * .4).Paper(0, .05, 4800, gain, swell).Paper(.02, .04, 7000, gain * .6, swell);

    /// <summary>
    /// The knocks share the length evenly, and each has .84 of the pitch before it.
    /// </summary>
    static Take Fall(double length, double pitch, int knocks)
    {
        var take = new Take(length, .5);
        // For player_falling the knocks are .0625 apart, and the eighth, at .4375, has sunk from
        // 620 to about 183. Multiplying i by length first keeps the division in doubles.
        for (var i = 0; i < knocks; i++)
            take.Wood(i * length / knocks, pitch * Math.Pow(.84, i), .8, .03);
        return take;
    }

    /// <summary>
    /// A negative change makes the steps go down; pitch + 4 * change must stay above zero, as the
    /// fifth step uses it.
    /// </summary>
    static Take Steps(double pitch, double change)
    {
        var take = new Take(.6, .5);
        // Five knocks, the last at .4 of .6 seconds: 300 with 55 ends at 520, and 480 with -60
        // ends at 240.
        for (var i = 0; i < 5; i++)
            take.Wood(i * .1, pitch + i * change, 1, .02);
        return take;
    }

    /// <summary>Gusts that come and go, so that the end runs into the beginning.</summary>
    static Take Wind(double pitch)
    {
        // A steady layer lies under the gusts, so the pauses between them are not empty.
        var take = new Take(16, .25).Paper(0, 1, pitch, .6);
        // Gusts start at 0, 3.2, 6.4 and 9.6. The remainder gives the factors 1, 1.12, 1.24 and 1
        // again, so for 220 the last gust is back at 220, the pitch on which a repeat begins.
        for (var gust = 0; gust < 4; gust++)
            take.Paper(gust * 3.2, .5, pitch * (1 + .12 * (gust % 3)), 1, 2.4);
        return take;
    }
}
