/*
 * Marks a seat with its player's voice: rings around the picture that multiply with loudness, and
 * a badge with a microphone icon. Build makes both and hands them to the widget. Change runs on
 * game state events and on the voice events joined in WhenEnabled; it finds the participant by
 * seat, then redraws rings and badge. The badge is null at the player's own seat when the table
 * has room for the VoiceControls panel, which then does its work.
 */
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

/// <summary>Shows at a seat whether its player talks, and whether he is heard.</summary>
sealed class VoiceChatUI : StateWidget
{
    const int Rings = 3;
    const float BadgeSize = 60,
        IconSize = 32,
        NearestRing = 7,
        BetweenRings = 12,
        RingWidth = 5;

    /// <summary>
    /// What the badge last showed. Null equals neither true nor false, so the first participant
    /// found gets drawn even if he is silent and muted.
    /// </summary>
    bool? isSpeaking,
        isHeard;

    protected override string[] events { get; } = ["change:gs", "change:gs:players_info"];

    public required int playerUIIndex { get; init; }
    public required SceneObject speakerAnimation { get; init; }

    /// <summary>Turns the microphone on and off at the player's own seat, where its button does not stand apart.</summary>
    public required IconButton? speakerButton { get; init; }

    /// <param name="radius">Of the picture with its frame.</param>
    public static SceneObject Build(int screenSeat, float radius)
    {
        var rings = new SceneObject("Rings") { ActiveSelf = false };
        for (var i = 0; i < Rings; i++)
        {
            // Outer rings are fainter and thinner: alpha 255, 127, 63 and width 5, 4, 3.
            var ring = new RoundedImage
            {
                IsHollow = true,
                OutlineColor = Theme.Mint.WithAlpha((byte)(255 >> i)),
                OutlineWidth = RingWidth - i,
                Radius = Corners.Pill,
                TakesRays = false,
            };
            // Twice a radius gives the size: a picture of radius 50 gets rings 114, 138 and 162
            // across.
            rings.Children.Add(
                new SceneObject("Ring") { Transform = { Size = new(2 * (radius + NearestRing + i * BetweenRings)) }, Components = { ring } }
            );
        }
        var isOwn = screenSeat == 0;
        // At the own seat a click toggles the microphone, at another it opens the game settings.
        // The badge starts inactive until Change finds a participant.
        var badge =
            isOwn && TableLayout.Current.HasRoomForVoice
                ? null
                : new IconButton("Voice", "microphone")
                {
                    Width = BadgeSize,
                    Height = BadgeSize,
                    IconSize = IconSize,
                    Radius = Corners.Pill,
                    Transform = { AnchoredPosition = new Vector2(-0.7f, 0.7f) * radius },
                    Clicked = { isOwn ? VoiceControls.MicButtonCallback : CommonPopupsHelper.ShowGameSettingsPopup },
                    Object = { ActiveSelf = false },
                };
        var voice = new SceneObject("VoiceChat")
        {
            Components =
            {
                new VoiceChatUI
                {
                    playerUIIndex = screenSeat,
                    speakerAnimation = rings,
                    speakerButton = badge,
                },
            },
            Children = { rings },
        };
        if (badge is not null)
            voice.Children.Add(badge);
        return voice;
    }

    public override void Change()
    {
        // Outside a voice game the lookup is skipped, and null hides badge and rings alike.
        var player = GameStore.IsVoiceGame() ? VoiceChatHelper.GetParticipant(playerUIIndex) : null;
        speakerButton?.Object.SetActive(player is not null);
        ShowSpeaking(player);
        // The own seat shows whether others can hear the player; another seat shows whether he is
        // heard here, which needs both him unmuted and the loudspeaker on.
        var hears = playerUIIndex == 0 ? VoiceControls.IsMicrophoneOpen : player is { IsMuted: false } && !VoiceChat.IsOutputDeviceMuted;
        // Loudness changes without changing either flag, so the rings are drawn before this
        // return.
        if (speakerButton is null || player is null || (player.SpeechDetected, hears) == (isSpeaking, isHeard))
            return;
        (isSpeaking, isHeard) = (player.SpeechDetected, hears);
        speakerButton.Icon = hears ? "microphone" : "microphone-off";
        speakerButton.Surface = Look(hears, player.SpeechDetected);
    }

    /// <summary>Green speaks, plain is open, red is closed.</summary>
    internal static Surface Look(bool isOpen, bool isSpeaking) =>
        (isOpen && isSpeaking ? new Surface(Theme.Mint, Theme.Ink) : new Surface(Theme.Reef, isOpen ? Theme.Ivory : Theme.Coral)) with
        {
            Rim = Theme.Night,
            RimWidth = 4,
        };

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        // Loudness, mutes and connection change without a game state event, so each has to call
        // Change itself.
        Listen(VoiceChat.OnConnectionStatusUpdated, Change);
        Listen(VoiceChat.OnParticipantsInChannelUpdated, Change);
        Listen(VoiceChat.OnChannelSpeakersAudioEnergyChanged, Change);
        Listen(VoiceChat.OnOutputDeviceMutedStatusChanged, Change);
        Listen(VoiceChat.OnInputDeviceMutedStatusChanged, Change);
        Listen(VoiceChat.OnChannelParticipantsMutedValuesChanged, Change);
    }

    /// <summary>The louder, the more rings.</summary>
    void ShowSpeaking(VoiceParticipant? player)
    {
        var energy = player?.AudioEnergy ?? 0;
        speakerAnimation.SetActive(energy > 0);
        // The first ring shows with its parent at any sound. The second needs energy above 0.5,
        // the third above 0.75: at 0.6, 2.4 exceeds 2 but not 3, so two rings show.
        for (var i = 1; i < Rings; i++)
            speakerAnimation.Children[i].SetActive(energy * (Rings + 1) > i + 1);
    }
}
