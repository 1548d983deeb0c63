/*
 * Records from the system's default microphone through SDL, as one channel of floats at
 * IMicrophone.Rate. Open hands the running stream to a Hearing, which owns it until Dispose, and
 * Read takes out what has gathered. SDL counts its starts, so each successful SDL_InitSubSystem
 * needs one SDL_QuitSubSystem.
 */
using SDL;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <summary>The microphone that the system names as the usual one.</summary>
public sealed unsafe class DesktopMicrophone : IMicrophone
{
    public bool IsPresent
    {
        get
        {
            if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
                return false;
            using var devices = SDL_GetAudioRecordingDevices();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return devices is { Count: > 0 };
        }
    }

    public IHearing? Open()
    {
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 1,
            freq = IMicrophone.Rate,
        };
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return null;
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_RECORDING, &format, null, 0);
        if (stream is not null)
        {
            // SDL opens the device paused; without this nothing would be recorded.
            SDL_ResumeAudioStreamDevice(stream);
            return new Hearing(stream);
        }
        Log.WarnOnce($"The microphone cannot be opened: {SDL_GetError()}");
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return null;
    }

    sealed class Hearing(SDL_AudioStream* stream) : IHearing
    {
        SDL_AudioStream* stream = stream;

        public int Read(Span<float> samples)
        {
            if (stream is null)
                return 0;
            // SDL counts in bytes and gives -1 on failure, which becomes 0 samples; 4000 bytes are
            // 1000 samples.
            fixed (float* into = samples)
                return Math.Max(0, SDL_GetAudioStreamData(stream, (nint)into, samples.Length * sizeof(float))) / sizeof(float);
        }

        public void Dispose()
        {
            if (stream is null)
                return;
            SDL_DestroyAudioStream(stream);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            // A second Dispose then does nothing, so SDL is not quit twice, and a later Read gives
            // 0.
            stream = null;
        }
    }
}
