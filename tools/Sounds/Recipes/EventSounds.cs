/*
 * Pairs resource paths with the takes played for event levels, contests between teams and
 * matchmaking. The assembly attribute enters the class, Recipes.All finds that attribute by
 * reflection, and the attribute passes on the list below. Strokes, imported statically, supplies
 * the pitches such as G4 and D5. The join in Recipes.All does not look for duplicate names, and
 * RewardSounds also writes GameEvent/ and PowerEvent/ paths, so check both lists before adding
 * one.
 */
using Quorzel.Sounds;
using static Quorzel.Sounds.Strokes;

[assembly: Recipes<EventSounds>]

namespace Quorzel.Sounds;

/// <summary>Levels won and lost on the roads of events, contests between teams, and the search for others to play with.</summary>
sealed class EventSounds : IRecipes
{
    /// <summary>
    /// The list and its takes are built anew at each read. Direction tells the outcome:
    /// event_level_win climbs from G4 to D5, while event_level_lose drops from G4 to D4. In
    /// Matchmaking/searching the knocks at 0 and .25 split the half second evenly, so repeats keep
    /// a knock every quarter second; a new length or start time would make the pulse limp.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("GameEvent/event_level_win", new Take(.5, .6).Wood(0, 220, .6, .03).Note(.06, G4, .1).Note(.17, D5, .14)),
            ("GameEvent/event_level_lose", new Take(.45, .5).Wood(0, 140, .9, .05).Note(.08, G4, .1, .6).Note(.2, D4, .14, .6)),
            (
                "GameEvent/completed_event",
                new Take(.8, .65).Note(0, D4, .1).Note(.1, G4, .1).Note(.2, B4, .1).Note(.3, D5, .12).Note(.44, G4 * 2, .2)
            ),
            ("GameEvent/claim_level", new Take(.36, .6).Note(0, B4, .09).Note(.1, D5, .12)),
            ("GameEvent/heart_break", new Take(.34, .6).Card(0).Paper(.04, .09, 700, .7, .02).Wood(.06, 120, .8, .05)),
            ("GameEvent/fill_live", new Take(.34, .5).Paper(0, .07, 1100, .3, .05).Note(.08, A4, .12, .8)),
            ("GameEvent/lose_all_lives", new Take(.6, .55).Note(0, D4 * 2, .1, .6).Note(.13, B4, .1, .6).Note(.26, G4, .18, .6)),
            ("GameEvent/unlock_level", new Take(.3, .6).Card(0).Wood(.05, 420, .8, .02).Note(.1, D5, .09, .5)),
            ("GameEvent/win_counter", new Take(.24, .5).Wood(0, 360, .5, .02).Note(.03, D5, .08, .7)),
            (
                "PowerEvent/event_room_win",
                new Take(.5, .55).Note(0, G4, .07, .7).Note(.08, A4, .07, .7).Note(.16, B4, .07, .7).Note(.24, D5, .14)
            ),
            (
                "PowerEvent/claim_room",
                new Take(.75, .6).Wood(0, 220, .6, .03).Note(.05, G4, .08).Note(.14, B4, .08).Note(.23, D5, .1).Note(.36, G4 * 2, .2)
            ),
            ("PowerEvent/opponent_team_increment", new Take(.42, .5).Wood(0, 130, .9, .05).Note(.1, D4, .16, .5)),
            ("PowerEvent/team_chosen", new Take(.34, .6).Wood(0, 240, .9, .03).Note(.06, G4, .1).Note(.14, D5, .1)),
            // Half a second, to be repeated.
            ("Matchmaking/searching", new Take(.5, .3).Wood(0, 520, .5, .015).Wood(.25, 400, .35, .015)),
            ("Matchmaking/found", new Take(.55, .65).Wood(0, 200, .8, .03).Note(.06, D4, .1).Note(.15, G4, .1).Note(.25, D5, .16)),
            ("Matchmaking/step", new Take(.16, .4).Card(0).Wood(.03, 460, .4, .02)),
            ("Matchmaking/end", new Take(.3, .5).Wood(0, 260, .7, .03).Note(.05, B4, .12)),
        ];
}
