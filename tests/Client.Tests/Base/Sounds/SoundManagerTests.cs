/*
 * Checks which clips SoundManager plays, when it stays silent and how volumes survive a restart.
 * Start opens a client on the test's single in-memory platform, so settings stored by one client
 * are read by the next. The tests reach SoundManager and StorageHelper through static members, and
 * therefore open a host before using them.
 */
namespace Quorzel.Client.Tests.Sounds;

public class SoundManagerTests
{
    readonly Platform platform = Platform.InMemory();

    /// <summary>A client with its sounds.</summary>
    ClientHost Start()
    {
        var host = new ClientHost(platform with { Window = new MemoryWindow(100, 100) });
        // The clips come from the real asset folder, so the tests depend on the sound files being
        // copied beside the test build.
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        return host;
    }

    [Fact]
    public void Both_switches_count_at_once_and_for_their_own_sounds()
    {
        using var host = Start();
        // PlaySound sees this switch without a further call, and it silences game sounds only: the
        // UI sound below still plays.
        StorageHelper.WriteStorage(StorageHelper.SoundKey, "false");
        SoundManager.PlaySound("InGame/turn");
        Assert.False(SoundManager.IsPlaying("InGame/turn"));
        SoundManager.PlaySound("UI/button", sourceType: SoundManager.SourceType.UI);
        Assert.True(SoundManager.UISource!.IsPlaying);
        // Without this stop, the first UI sound could still be playing and spoil the check made
        // after its switch is off.
        SoundManager.UISource.Stop();

        StorageHelper.WriteStorage(StorageHelper.SoundKey, "true");
        StorageHelper.ES3_Save(StorageHelper.UISounds, false);
        // A stored UISounds value is carried to the UI source by this call.
        SoundManager.UpdateUISourceMute();
        SoundManager.PlaySound("UI/button", sourceType: SoundManager.SourceType.UI);
        Assert.False(SoundManager.UISource.IsPlaying);
        SoundManager.PlaySound("InGame/turn");
        Assert.True(SoundManager.IsPlaying("InGame/turn"));
        SoundManager.StopSound();
        Assert.False(SoundManager.IsPlaying("InGame/turn"));
    }

    [Fact]
    public void A_delayed_sound_ends_with_its_table()
    {
        using var host = Start();
        SoundManager.PlayGameSound("turn", false, 0.5f);
        // An unknown name must neither throw nor disturb the delayed sound that is already
        // waiting.
        SoundManager.PlayGameSound("no such sound", false, 0);
        host.Seconds(0.4);
        Assert.False(SoundManager.Source!.IsPlaying);
        host.Seconds(0.2);
        Assert.True(SoundManager.Source.IsPlaying);
        // Lets the first sound run out, so that a playing source at the end could only come from
        // the second call.
        host.Seconds(2);
        SoundManager.PlayGameSound("turn", false, 0.5f);
        // The delayed start belongs to this group of routines. Stopping the group before 0.5
        // seconds have passed means the sound is never started.
        Routines.Stop(GameStore.GAME_COROUTINES);
        host.Seconds(0.6);
        Assert.False(SoundManager.Source.IsPlaying);
    }

    [Theory]
    [InlineData("ramadan_app_intro")]
    [InlineData("ramadan_in_hand")]
    public void The_festive_month_is_heard(string sound)
    {
        using var host = Start();
        SoundManager.PlayGameSound(sound, false, 0);
        Assert.True(SoundManager.Source!.IsPlaying);
    }

    /// <summary>
    /// With lang set, the name gets _ar or _en. "baloot_hokm" gets its suffix even without the
    /// flag, while "turn" keeps its bare name.
    /// </summary>
    [Theory]
    [InlineData("Arabic", "tarneeb_7", true, "tarneeb_7_ar")]
    [InlineData("English", "tarneeb_7", true, "tarneeb_7_en")]
    [InlineData("Arabic", "baloot_hokm", false, "baloot_hokm_ar")]
    [InlineData("English", "turn", false, "turn")]
    public void Calls_are_spoken_in_the_players_language(string language, string name, bool lang, string file)
    {
        using var host = Start();
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        Assert.Same(Resources.Load<SoundClip>("Sounds/InGame/" + file), SoundManager.ClipOf("InGame/" + name, lang));
    }

    /// <summary>
    /// A missing volume falls back to 1 for normal and 0.1 for voice. Broken JSON and an array give
    /// both defaults instead of an error.
    /// </summary>
    [Theory]
    [InlineData("{\"normalGame\":0.8,\"voiceGame\":0.6}", 0.8f, 0.1f)]
    [InlineData("{\"voiceGame\":0.2}", 1, 0.2f)]
    [InlineData("{\"normalGame\":\"loud\"", 1, 0.1f)]
    [InlineData("[1]", 1, 0.1f)]
    public void Stored_volumes_come_back(string stored, float normal, float voice)
    {
        using (Start())
            StorageHelper.WriteStorage(StorageHelper.GameVolume, stored);
        using (Start())
        {
            Assert.Equal((normal, voice), (SoundManager.normalGameVolume, SoundManager.voiceGameVolume));
            // Adjusting changes the normal volume only. Storing must still keep the voice volume,
            // which the third client reads back unchanged.
            SoundManager.AdjustGameVolume(0.3f);
            SoundManager.StoreSoundLevels();
        }
        using (Start())
            Assert.Equal((0.3f, voice), (SoundManager.normalGameVolume, SoundManager.voiceGameVolume));
    }
}
