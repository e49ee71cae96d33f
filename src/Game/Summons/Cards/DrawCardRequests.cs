using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqDrawCard(ResponseCallback response, ESerializeCompressMethod method) : WebAPI("drawcard", response, method);

public partial class ReqDrawCardExec(int select_card_index, ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("drawcard/exec", response, method, ("select_card_index", select_card_index));
