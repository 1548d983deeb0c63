using Quorzel.Models;

namespace Quorzel;

/// <summary>While a club is open to guests: how many there are, how long they may stay, and a guest's ways out and in.</summary>
sealed class InClubGuest : Component
{
    /// <summary>In seconds: the last minute is always told, and a longer visit at its beginning.</summary>
    const double LastMinute = 60,
        Greeting = 30,
        Long = 130;

    public required SceneObject strip { get; init; }
    public required LocalizedText warning { get; init; }

    /// <summary>What only guests see.</summary>
    public required SceneObject[] ways { get; init; }

    bool iamGuest,
        guestModeCalled,
        guestListCalled,
        renderGuestMode;
    GroupGuest? known;
    double endsAt,
        greetedUntil;

    public bool IamGuest() => iamGuest;

    public static void ModifyGuestModePopup() => InClubLBHelper.ModifyGuestModePopup();

    public static void LeaveGuest() => ClubsActions.LeaveGuest(SignedIn.User?.group_guest_id);

    /// <summary>Another club is on display.</summary>
    public void Begin()
    {
        (iamGuest, guestModeCalled, guestListCalled, renderGuestMode, known, endsAt) = (false, false, false, false, null, 0);
        strip.SetActive(false);
    }

    public void Render(Group club, User player, bool isMember)
    {
        if (!guestModeCalled)
        {
            guestModeCalled = true;
            ClubsActions.GetGuestMode();
        }
        var mode = club.groupGuest;
        var isVisiting = player.group_for_guest?.id == club.id;
        iamGuest = !isMember && mode is { enabled: true } && club.GuestUser(player.id);
        if (mode is { enabled: true })
            Follow(mode, isMember || isVisiting);
        else
        {
            (known, endsAt, renderGuestMode) = (null, 0, false);
            if (mode is not null && isVisiting)
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGuestGroup(0, null));
        }
        if (iamGuest && !renderGuestMode)
        {
            renderGuestMode = true;
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGuestGroup(club.GetGuest(player.id)!.id, club));
        }
        ShowStrip();
    }

    protected override void Step()
    {
        if (endsAt > 0)
            ShowStrip();
    }

    /// <summary>The time counts from when it was told.</summary>
    void Follow(GroupGuest mode, bool mayList)
    {
        if (mayList && !guestListCalled)
        {
            guestListCalled = true;
            ClubsActions.GetGuests();
        }
        if (known == mode)
            return;
        var isNew = known is null;
        known = mode;
        endsAt = Time.SinceStart + mode.remaining_time;
        if (isNew)
            greetedUntil = Time.SinceStart + (mode.remaining_time > Long ? Greeting : mode.remaining_time);
    }

    void ShowStrip()
    {
        var left = endsAt - Time.SinceStart;
        var isTold = left > 0 && (left <= LastMinute || Time.SinceStart < greetedUntil);
        strip.SetActive(iamGuest || isTold);
        warning.Object.SetActive(isTold);
        foreach (var way in ways)
            way.SetActive(iamGuest);
        if (isTold)
            warning.SetParameter("TIME", TimeAgo.TranslateTime((long)Math.Ceiling(left), 1, applyRTL: false));
    }
}
