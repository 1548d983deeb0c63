namespace Quorzel.Sounds;

/// <summary>What a friend who lives on the stand-in server has recorded, and a player has answered.</summary>
static class VoiceMessages
{
    const string Friend = "ar+Alicia",
        Player = "ar+Michael";

    public static IEnumerable<(string File, Take Take)> All =>
        [
            ("evening", Voice.Arabic("mas'a:?u lX'ajR! alq'ahwa dZ'a:hiza, wan'aHnu nant'az[iRuk Aal'a: t[t['a:wila.", Friend, speed: 150)),
            ("night", Voice.Arabic("t'us[biH Aal'a: X'ajR. Q'adan nal'Aab m'aRRatan ?'uXRa:.", Friend, speed: 145)),
            ("laugh", Voice.Arabic("ha ha ha h'a:! la: la:, h'a:Da: kaT'i:R! ha ha h'a:!", Player, speed: 190)),
        ];
}
