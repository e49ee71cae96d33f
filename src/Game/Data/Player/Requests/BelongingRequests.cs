using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public class ReqHealAp(long iid, int num, ResponseCallback response) : WebAPI("item/addstm", response, ("iid", iid), ("num", num));

public class ReqItemComposit(string? iname, bool is_cmn, ResponseCallback response)
    : WebAPI("item/gousei", response, ("iname", iname ?? ""), ("is_cmn", is_cmn));

/// <summary>Makes a thing together with all that it is made of.</summary>
public class ReqItemCompositAll(string? iname, bool is_cmn, ResponseCallback response)
    : WebAPI("item/gouseiall", response, ("iname", iname ?? ""), ("is_cmn", is_cmn));

public class ReqConvertPiece(string consumePieceIname, string convertPieceIname, int convertPieceNum, ResponseCallback response)
    : WebAPI("shop/piece/convert", response,
        ("convert_piece", new { consume_piece_iname = consumePieceIname, convert_piece_iname = convertPieceIname, convert_piece_num = convertPieceNum }));

/// <param name="id_equip">The slot.</param>
public class ReqJobEquip(long iid_job, long id_equip, ResponseCallback response)
    : WebAPI("unit/job/equip/set", response, ("iid", iid_job), ("id_equip", id_equip));

public class ReqSetConceptLeaderSkill(long unit_iid, bool set, ResponseCallback response)
    : WebAPI("unit/concept/leaderskill/set", response, ("unit_iid", unit_iid), ("is_set", set));

public partial class ReqSetConceptLeaderSkill_OverWrite : WebAPI
{
    public ReqSetConceptLeaderSkill_OverWrite(long unit_iid, bool set, eOverWritePartyType party, ResponseCallback response, ESerializeCompressMethod method)
    {
        var param = new RequestParam { ptype = UnitOverWriteUtility.OverWritePartyType2String(party), unit_iid = unit_iid, is_set = set ? 1 : 0 };
        name = "unit/concept/leaderskill/set_deck";
        body = GetRequestString(param);
        callback = response;
        serializeCompressMethod = method;
    }

    [Serializable]
    public class RequestParam
    {
        public string ptype;
        public long unit_iid;
        public int is_set;
    }
}

public partial class ReqGetRune(ReqGetRune.RequestParam rp, ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("unit/rune", response, method, rp)
{
    public partial class RequestParam
    {
        public RequestParam()
        {
        }

        public RequestParam(long _last_iid) => last_iid = _last_iid;
    }
}

public partial class ReqMonthlyRecover : WebAPI
{
    public ReqMonthlyRecover(string iname, int day, ResponseCallback response, ESerializeCompressMethod method)
    {
        var param = new RequestParam { iname = iname, day = day };
        name = "loginbonus/monthly/recover";
        body = GetRequestString(param);
        callback = response;
        serializeCompressMethod = method;
    }

    [Serializable]
    public class RequestParam
    {
        public string iname;
        public int day;
    }
}
