namespace Brimwold;

// Stores that differ only in what their payment wants to know.
public sealed class PurchaseLogic_YYB() : PurchaseLogic_Android(PayParameters.Yyb);
public sealed class PurchaseLogic_Vivo() : PurchaseLogic_Android(PayParameters.Vivo);
public sealed class PurchaseLogic_UC() : PurchaseLogic_Android(PayParameters.UC);
public sealed class PurchaseLogic_Bilibili() : PurchaseLogic_Android(PayParameters.Bilibili);
