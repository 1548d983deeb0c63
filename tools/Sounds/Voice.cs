/*
 * Turns words into a Take by way of outside programs. Each language calls Record, which has a
 * speech program write a WAV file, lets sox trim and colour it into raw floats, and picks a peak
 * that suits its average loudness. Run starts both programs and throws if one fails.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Quorzel.Sounds;

/// <summary>Spoken words. They need the programs that `tools/setup/packages voices` installs.</summary>
static class Voice
{
    // As loud to the ear as the strokes at a table.
    const double Loudness = .11,
        Peak = .65;

    /// <summary>
    /// Silence is only cut from the front, so the sound is reversed to trim its end too; the pad
    /// therefore lands at the end.
    /// </summary>
    const string Trim = "norm -6 silence 1 .002 .8% reverse silence 1 .005 .2% pad .02 reverse";
    const string Buzzing = "highpass 160 treble -5 5000 lowpass 7000",
        Muffled = "bass -12 300";
    const string Room = "reverb 18 60 30 100 0 -4";

    /// <param name="sounds">As espeak-ng notes them: it leaves no vowel to chance, nor the endings that nobody speaks.</param>
    public static Take Arabic(string sounds, string speaker = "ar+Michael", int speed = 185) =>
        Record("espeak-ng", Buzzing, "-v", speaker, "-s", $"{speed}", $"[[{sounds}]]", "-w");

    public static Take English(string words) =>
        Record("flite", Muffled, "-voice", "slt", "--setf", "duration_stretch=1.1", "-t", words, "-o");

    public static Take Turkish(string words) => Record("espeak-ng", Buzzing, "-v", "tr+Michael", "-s", "150", words, "-w");

    /// <summary>
    /// The words must end with the option that takes the output file, since its path is added last.
    /// </summary>
    static Take Record(string speaker, string cure, params string[] words)
    {
        var file = Path.GetTempFileName();
        try
        {
            Run(speaker, [.. words, file]);
            var spoken = Run(
                "sox",
                ["-t", "wav", file, "-t", "f32", "-r", $"{Take.Rate}", "-c", "1", "-", .. $"{Trim} {cure} {Room}".Split(' ')]
            );
            var samples = MemoryMarshal.Cast<byte, float>(spoken).ToArray();
            var loudest = samples.Max(Math.Abs);
            // Pauses are left out, or they would pull the average down. Empty or silent speech
            // throws here or a line above.
            var average = Math.Sqrt(samples.Where(sample => Math.Abs(sample) > loudest / 30).Average(sample => sample * sample));
            // With loudest .5 and average .1 the peak is .55; with average .05 it would be 1.1 and
            // is held at .65.
            return new Take((double)samples.Length / Take.Rate, Math.Min(Peak, Loudness / average * loudest)).Recording(samples);
        }
        finally
        {
            File.Delete(file);
        }
    }

    static byte[] Run(string program, IEnumerable<string> arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        using var output = new MemoryStream();
        // Read to the end before waiting: a program blocked on a full pipe would never exit.
        process.StandardOutput.BaseStream.CopyTo(output);
        process.WaitForExit();
        return process.ExitCode == 0 ? output.ToArray() : throw new InvalidOperationException($"{program} has failed");
    }
}
