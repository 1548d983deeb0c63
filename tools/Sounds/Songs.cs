/*
 * Improvises songs from a mode, a first note, a beat and a seed. Play walks up and down the mode
 * one eighth at a time and plucks what it lands on, while Drum lays the rhythm of each bar on the
 * same Take.
 */
namespace Quorzel.Sounds;

/// <summary>What the stand-in server's radio and its adverts play: an oud over a drum, improvised anew for each song.</summary>
static class Songs
{
    // Quarter tones, which give each mode its colour, counted in half tones above the first note.
    public static readonly double[] Bayati = [0, 1.5, 3, 5, 7, 8, 10, 12],
        Rast = [0, 2, 3.5, 5, 7, 9, 10.5, 12],
        Nahawand = [0, 2, 3, 5, 7, 8, 10, 12];

    /// <summary>
    /// Lengths follow from beat and bars: the advert lasts 5 * 8 * .225 + 1 = 10 s.
    /// </summary>
    public static IEnumerable<(string File, string Title, string Artist, Take Take)> All =>
        [
            ("1/1", "ليالي الياسمين", "فرقة النسيم", Play(Bayati, 146.83, beat: .3, seed: 3)),
            ("1/2", "على ضفة النهر", "سهى العود", Play(Rast, 130.81, beat: .34, seed: 8)),
            ("2/1", "Lanterns", "The Courtyard", Play(Nahawand, 164.81, beat: .24, seed: 5)),
            ("2/2", "Late Tables", "Four Aces", Play(Rast, 146.83, beat: .27, seed: 12)),
            ("advert/1", "سوق الليل", "The night market", Play(Rast, 174.61, beat: .225, seed: 21, bars: 5)),
        ];

    /// <param name="beat">Seconds of an eighth.</param>
    public static Take Play(double[] mode, double first, double beat, int seed, int bars = 14)
    {
        const int eighths = 8;
        // The extra second lets the last strings ring on.
        var song = new Take(bars * eighths * beat + 1, .6);
        // The seed fixes the melody; one more or one fewer draw changes all that follows it.
        var hand = new Random(seed);
        var place = 4;
        for (var bar = 0; bar < bars; bar++)
        {
            var start = bar * eighths * beat;
            Drum(song, start, beat, bar % 4 == 3);
            song.Pluck(start, first / 2, .5, .6);
            // Phrases of four bars come home.
            for (var i = 0; i < eighths; i++)
            {
                // Four forced steps down: from place 4 or lower they reach the first note, from 7
                // they stop at 3.
                if (bar % 4 == 3 && i >= 4)
                    place = Math.Max(0, place - 1);
                else if (hand.NextDouble() < .3)
                    continue;
                else
                    place = Math.Clamp(place + hand.Next(-2, 3), 0, mode.Length - 1);
                // In Bayati, place 4 is 7 half tones up: 146.83 * 2^(7/12) is about 220.
                var pitch = first * Math.Pow(2, mode[place] / 12);
                song.Pluck(start + i * beat, pitch, .8, .35);
                if (i % 4 == 2 && hand.NextDouble() < .5)
                    song.Pluck(start + (i + .5) * beat, pitch, .45, .2);
            }
        }
        return song;
    }

    static void Drum(Take song, double start, double beat, bool isLast)
    {
        // Each fourth bar gets one more low beat, to mark the end of its phrase.
        foreach (var i in isLast ? new[] { 0, 4, 5 } : [0, 4])
            song.Wood(start + i * beat, 82, .8, .06);
        foreach (var i in new[] { 1, 3, 6 })
            song.Paper(start + i * beat, .02, 2600, .5);
    }
}
