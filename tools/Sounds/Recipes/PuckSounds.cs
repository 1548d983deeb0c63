/*
 * Combines struck pucks, whistles and crowd recordings for a shooting game and enters them for
 * Recipes.All. Impacts are drawn with strokes, while the crowd comes from Crowd and is laid into a
 * take as a recording. Pitches are plain numbers here, so Strokes is not imported.
 */
using Quorzel.Sounds;

[assembly: Recipes<PuckSounds>]

namespace Quorzel.Sounds;

/// <summary>Heavy pucks of wood and brass, a referee, and those who watch.</summary>
sealed class PuckSounds : IRecipes
{
    /// <summary>
    /// Seconds, handed both to the take and to the crowd that fills it, so the two lengths cannot
    /// drift apart.
    /// </summary>
    const double MurmurLasts = 9,
        CheerLasts = 6.5,
        SighLasts = 4;

    /// <summary>
    /// A whistle's start plus its second number stays a little below the take's length: in
    /// WhistleWinning 1 + 1.25 = 2.25 of 2.3. Keep that margin when changing either. The coin's
    /// last knocks come closer together, .08, .06 and .04 apart, as it settles.
    /// </summary>
    public static IEnumerable<(string Name, Take Take)> All =>
        [
            ("ShootIt/PuckShoot", new Take(.24, .5).Wood(0, 240, .9, .02).Paper(.01, .07, 1100, .7, .04)),
            ("ShootIt/PuckHitPuck", new Take(.2, .65).Wood(0, 640, 1, .016).Wood(.002, 310, .7, .03)),
            ("ShootIt/PuckHitBall", new Take(.22, .6).Wood(0, 250, 1, .03).Paper(0, .02, 700, .9)),
            ("ShootIt/PuckHitBorder", new Take(.26, .6).Wood(0, 170, 1, .045).Wood(.003, 420, .4, .015)),
            ("ShootIt/BallHitBorder", new Take(.2, .45).Wood(0, 210, .8, .03).Paper(0, .015, 900, .6)),
            ("ShootIt/BallHitGoalNet", new Take(.39, .5).Paper(0, .05, 1700, 1, .01).Paper(.04, .07, 900, .9, .03).Wood(.01, 120, .3, .04)),
            (
                "ShootIt/FieldCoinToss",
                new Take(1.2, .45)
                    .Wood(0, 1850, .8, .14)
                    .Wood(.12, 1900, .25, .1)
                    .Wood(.3, 1870, .2, .1)
                    .Wood(.8, 1500, 1, .06)
                    .Wood(.88, 1560, .6, .05)
                    .Wood(.94, 1600, .4, .04)
                    .Wood(.98, 1620, .25, .04)
            ),
            ("ShootIt/WhistleMatchStart", new Take(.75, .35).Whistle(0, .7)),
            ("ShootIt/WhistleGoal", new Take(1.05, .35).Whistle(0, .22).Whistle(.32, .7)),
            ("ShootIt/WhistleFoul", new Take(.6, .35).Whistle(0, .2).Whistle(.28, .28)),
            ("ShootIt/WhistleWinning", new Take(2.3, .35).Whistle(0, .35).Whistle(.5, .35).Whistle(1, 1.25)),
            ("ShootIt/ConfettiPop", new Take(.6, .6).Paper(0, .03, 800, 1.6).Wood(0, 130, .7, .05).Paper(.06, .12, 3200, .5, .08)),
            ("ShootIt/StadiumCrowdAmbient", new Take(MurmurLasts, .3) { Loops = true }.Recording(Crowd.Murmur(MurmurLasts))),
            ("ShootIt/CrowdGoalReaction", new Take(CheerLasts, .6).Recording(Crowd.Cheer(CheerLasts, swell: .5))),
            ("ShootIt/CrowdWinningReaction", new Take(CheerLasts, .7).Recording(Crowd.Cheer(CheerLasts, swell: 1))),
            ("ShootIt/CrowdFoulReaction", new Take(SighLasts, .5).Recording(Crowd.Sigh(SighLasts))),
        ];
}
