using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// Finding, founding and changing clubs.
public sealed partial class ClubsActions
{
    const int ShortestName = 3;
    const string Uploading = "uploading_club_picture";

    /// <summary>The question asked last: answers to earlier ones come too late.</summary>
    static readonly PerRun<int> lists = new(() => 0),
        searches = new(() => 0);
    static readonly PerRun<double> deletedClubsAt = new(() => 0);
    static readonly PerRun<long> wanted = new(() => -1),
        missing = new(() => 0);

    /// <param name="filterData">By type, level and country; without it the server chooses.</param>
    public static void GetClubsList(JObject? filterData = null)
    {
        var question = ++lists.Value;
        QuorzelAPI.Ask("get", filterData is null ? "clubs" : "clubs/filtered_index", filterData ?? [], answer =>
        {
            if (question != lists.Value || Json.Read<GroupsListApi>(answer) is not { } list)
                return;
            var clubs = list.groups ?? [];
            if (SignedIn.User?.group is { } own && !clubs.Exists(club => club.id == own.id))
                clubs.Insert(0, own);
            Dispatch(ClubsReducer.ActionCreator.UpdateMyClubID(list.group_user?.group_id ?? -1));
            Dispatch(ClubsReducer.ActionCreator.UpdateClubsList(clubs));
        });
    }

    /// <param name="callback">Is not called if something else is searched for before the answer comes.</param>
    public static void SearchQuorzelClubs(string searchVal, Action<List<Group>> callback, JObject? filterData = null)
    {
        var question = ++searches.Value;
        if (searchVal.Length < ShortestName)
            callback([]);
        else
            QuorzelAPI.Ask(
                "get",
                "clubs/search",
                new(filterData ?? []) { ["name"] = searchVal },
                (_, answer) => Answer(Json.Read<List<Group>>(answer) ?? []),
                () => Answer([])
            );

        void Answer(List<Group> found)
        {
            if (question == searches.Value)
                callback(found);
        }
    }

    /// <summary>Seconds since the time that is left to deleted clubs was told.</summary>
    internal static double SinceDeletedClubs => Time.SinceStart - deletedClubsAt.Value;

    public static void GetDeletedClubsList(Action? callback = null) =>
        QuorzelAPI.Ask(
            "get",
            "clubs/index_deleted",
            null,
            answer =>
            {
                deletedClubsAt.Value = Time.SinceStart;
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.SetDeletedClubsList(Json.Read<List<Group>>(answer["groups"])));
                callback?.Invoke();
            },
            onFailure: callback
        );

    public static void RestoreDeletedClub(long id) => QuorzelAPI.Ask("post", PathOf(id, "/restore"), null, (_, answer) =>
        {
            Enter(Json.Read<Group>(answer)!);
            PopupsScheduler.DismissAll();
            OurSceneManager.GoToScene("InClub");
        });

    /// <summary>The club that was asked for last.</summary>
    internal static long Wanted => wanted.Value;

    /// <summary>Opens a club in the store.</summary>
    public static void GetClub(long gid, bool getGuestMode = false)
    {
        (wanted.Value, missing.Value) = (gid, 0);
        QuorzelAPI.Ask(
            "get",
            PathOf(gid),
            null,
            answer =>
            {
                if (wanted.Value != gid || Json.Read<Group>(answer) is not { } club)
                    return;
                Analytics.Log($"Loaded Club: {club.id}");
                Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(club));
                LocationHelper.SendLocation();
                if (getGuestMode)
                    GetGuestMode();
            },
            onFailure: () =>
            {
                // Without a club there is nothing to see.
                if (wanted.Value != gid || Open is not null)
                    return;
                missing.Value = gid;
                if (OurSceneManager.IsActive("InClub"))
                    OurSceneManager.GetBack();
            }
        );
    }

    /// <summary>Opens the open club to its members once it has been approved.</summary>
    internal static void AskIfApproved() =>
        Ask(
            "get",
            "",
            null,
            answer =>
            {
                if (Json.Read<Group>(answer) is { approved: true } club)
                    Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(club));
            },
            isSilent: true
        );

    /// <summary>Leads to a club's screen from wherever the player is, also from that of another club.</summary>
    public static void GoToClub(long club)
    {
        GetClub(club);
        ClubsScene.ins?.ControlObjects(true);
        PopupsScheduler.DismissAll();
        OurSceneManager.GoToScene("InClub", AskAgainIfMissing);
    }

    /// <summary>For when the screen is there: an answer that came before could not lead back from it.</summary>
    internal static void AskAgainIfMissing()
    {
        if (missing.Value == wanted.Value)
            GetClub(wanted.Value);
    }

    /// <param name="type">Who may join, as the server calls it.</param>
    public static void CreateClub(string clubName, string description, string type, Action? onFailure = null)
    {
        var club = new JObject
        {
            ["name"] = clubName,
            ["description"] = description,
            ["group_type"] = type,
        };
        QuorzelAPI.Ask(
            "post",
            "clubs",
            new() { ["group"] = club },
            (_, answer) =>
            {
                Enter(Json.Read<Group>(answer)!);
                PopupsScheduler.DismissAll();
                Analytics.SendEvent("JoinClub");
                OurSceneManager.GoToScene("InClub", () =>
                    PopupsScheduler.Show(
                        new BasePopup("waiting_for_club_approval")
                        {
                            Header = I18n.T("success"),
                            Message = I18n.T("clubs.club_creation_approval"),
                        }
                    )
                );
            },
            onFailure
        );
    }

    /// <summary>The client begins anew without it.</summary>
    public static void DeleteClub(long gid)
    {
        QuorzelAPI.Ask("delete", PathOf(gid), null, (_, _) => OurSceneManager.ResetToSplash());
        PopupsScheduler.DismissAll();
    }

    /// <param name="data">{"group": what changes}.</param>
    public static void UpdateClubInfo(JObject data) => Ask("put", "", data, answer =>
        {
            Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(Json.Read<Group>(answer)));
            GetGuestMode();
            GetVoiceInfo();
            PopupsScheduler.Show(
                new BasePopup("club_info_update_success") { Header = I18n.T("success"), Message = I18n.T("inclub.club_info_success") }
            );
        });

    /// <param name="image">A JPEG of the right size.</param>
    public static void UploadAvatar(byte[] image, Action? callback = null)
    {
        if (Open is not { id: var club })
            return;
        var part = new JObject { ["data"] = "data:image/jpeg;base64," + Convert.ToBase64String(image), ["content_type"] = "image/jpeg" };
        PopupsScheduler.Show(
            new BasePopup(Uploading)
            {
                TemplatePath = "Clubs/UploadingClubAvatar",
                CloseBackground = false,
                CloseButton = false,
            }
        );
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = PathOf(club, "/group_goods/update_avatar_64base"),
                [QuorzelAPI.REQUEST_METHOD] = "post",
                [QuorzelAPI.DATA] = new JObject { ["_parts"] = new JObject { ["0"] = part } },
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack(
                    (_, _) =>
                    {
                        PopupsScheduler.Dismiss(Uploading);
                        PopupsScheduler.Show(new BasePopup("avatar_club_update") { Message = I18n.T("clubs.avatar_uploaded") });
                        callback?.Invoke();
                    }
                ),
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(response =>
                {
                    PopupsScheduler.Dismiss(Uploading);
                    TellWhyNot(response?.Text);
                }),
            }
        );
    }

    /// <summary>The club is the player's own from now on, and open.</summary>
    static void Enter(Group club)
    {
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGroup(club));
        Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(club));
    }

    static void TellWhyNot(string? answer)
    {
        if (!Json.TryParse(answer, out var tree) || tree is not JObject refusal || refusal["error"] is not { } error)
        {
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
            return;
        }
        var reason = (error as JObject)?["msg"].ToText() ?? "";
        var isUnsafe = reason.Contains("unsafe_image", StringComparison.Ordinal);
        PopupsScheduler.Show(
            new BasePopup("upload_club_picture_error")
            {
                Header = isUnsafe ? null : I18n.T("error"),
                Message = isUnsafe ? I18n.T("settings.upload_avatar_none_safe_photo") : reason,
            }
        );
    }
}
