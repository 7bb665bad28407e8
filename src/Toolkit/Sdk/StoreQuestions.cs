namespace Brimwold;

/// <summary>What the store that sells here is asked; it says no until somebody logs in or buys.</summary>
public static class StoreQuestions
{
    extension(PurchaseManager purchases)
    {
        public bool IsValid() => purchases._logic?.IsValid() ?? false;
        public IPurchaseLogic? GetCurLogic() => purchases._logic;
        public string? GetProductID(int index) => purchases._logic?.GetProductID(index);
    }
}
