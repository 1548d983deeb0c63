/*
 * Opens the settings screen without a server and checks that its switches reach both storage and
 * SoundManager.
 */
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Shell;

public class SettingsScreenTests
{
    [Fact]
    public void Sounds_are_on_until_the_player_switches_them_off()
    {
        using var host = new TestHost();
        ClientStart.Load(host.Engine);
        ClientStart.Begin("nowhere");
        host.Until(() => StartScene.Current is not null);
        OurSceneManager.GoToScene("Home");
        OurSceneManager.GoToScene("Settings");
        // The key is empty until the screen has stored its default, so the test waits before
        // reading it.
        host.Until(() => !StorageHelper.IsKeyEmpty(StorageHelper.SoundKey));
        Assert.Equal("true", StorageHelper.ReadStorage(StorageHelper.SoundKey));

        host.Click(Scenes.Find("Sounds")!.Find("Switch")!);
        Assert.Equal("false", StorageHelper.ReadStorage(StorageHelper.SoundKey));
        Assert.False(SoundManager.isEnabled);
        // One click turns these on, although the sounds were switched off just before.
        host.Click(Scenes.Find("InterfaceSounds")!.Find("Switch")!);
        Assert.True(SoundManager.isUiEnable);
    }
}
