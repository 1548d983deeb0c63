using Newtonsoft.Json.Linq;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.State;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.PartyCommands>]

namespace Quorzel;

/// <summary>What the server tells of the player's parties.</summary>
abstract class PartyCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("updatePartiesList", frame => TakeAll((JObject)frame[1]["parties"]!));
        MuxReceiver.Handle("mergeParty", frame =>
            UniduxWrapper.Dispatch(PartyReducer.ActionType.UpdateParty, ((long)frame[1]["id"]!, (JObject)frame[1]["updates"]!.DeepClone()))
        );
        MuxReceiver.Handle("deleteParty", frame => Delete((long)frame[1]));
    }

    static void TakeAll(JObject parties)
    {
        UniduxWrapper.Dispatch(PartyReducer.ActionType.UpdatePartiesList, (JObject)parties.DeepClone());
        foreach (var (id, _) in parties)
            ChatActions.GetMUCLastMessage("p_" + id);
    }

    static void Delete(long id)
    {
        if (!UniduxWrapper.State.GetState<PartyState>().parties.TryGetValue(id, out var party))
            return;
        if (UniduxWrapper.State.GetState<ChatState>().channelID == party.GetChannelID())
        {
            PartyPopupsController.CloseAll();
            if (party.IamNormalMember())
                PopupsScheduler.Show(new BasePopup("party_deleted_popup") { Message = I18n.T("parties.removed_from_party_popup") });
        }
        UniduxWrapper.Dispatch(PartyReducer.ActionType.DeleteParty, id);
    }
}
