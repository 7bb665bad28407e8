/*
 * Checks the rules for Chinese identity numbers, phone numbers and real names, and what can be
 * read out of an identity number. IsValidIdCard judges a number strictly, while GetBirthdayAgeSex
 * also reads the 15-digit form and does not insist on the check digit. Ages depend on the current
 * day, so the test sets Time.Clock first.
 */
using Quarn.CNUser;
using AgeLevel = Quarn.CNUser.UserAccount.AgeLevel;

namespace Brimwold.Toolkit.Tests;

[Collection("Game")]
public sealed class IdentityTests : GameTest
{
    /// <summary>
    /// The weighted sum of the first 17 digits decides the last one: 167 leaves 2 when divided by
    /// 11, which stands for X, in either case. The final row has a correct check digit, 3, and
    /// fails for its region 99 alone.
    /// </summary>
    [Theory]
    [InlineData("11010519491231002X", true), InlineData("11010519491231002x", true), InlineData("110105194912310021", false), InlineData("01010519491231002X", false)]
    [InlineData("11010519490230002X", false), InlineData("440524188001010014", true), InlineData(" 1010519491231002X", false), InlineData("110105491231002", false), InlineData(null, false)]
    [InlineData("99010519491231002X", false), InlineData("990105194912310023", false)]
    public void AnIdentityNumberChecksItself(string? number, bool isRight) => Assert.Equal(isRight, IdentityHelper.IsValidIdCard(number));

    [Theory]
    [InlineData("13800001234", true), InlineData("138000012345", false), InlineData("23800001234", false), InlineData(null, false)]
    public void PhoneNumbersHaveElevenDigits(string? number, bool isRight) => Assert.Equal(isRight, IdentityHelper.IsValidPhoneNumber(number));

    [Theory]
    [InlineData("张三", true), InlineData("张", false), InlineData("张S", false), InlineData("买买·提", false), InlineData(null, false)]
    public void ARealNameIsChinese(string? name, bool isRight) => Assert.Equal(isRight, IdentityHelper.IsRealName(name));

    /// <summary>
    /// The first two rows lie on either side of an 18th birthday. The second to last digit gives
    /// the sex, odd for 男 and even for 女; in the 15-digit form it is the last digit, and the year
    /// 85 means 1985.
    /// </summary>
    [Theory]
    [InlineData("2026-05-19", "110105200805200037", "2008-05-20", 17, "男", AgeLevel.Under18), InlineData("2026-05-20", "110105200805200047", "2008-05-20", 18, "女", AgeLevel.Adult)]
    [InlineData("2026-05-20", "110105850101003", "1985-01-01", 41, "男", AgeLevel.Adult), InlineData("2026-05-20", "110105201805210037", "2018-05-21", 7, "男", AgeLevel.Under8)]
    public void TheNumberTellsWhoItIs(string today, string number, string birthday, int age, string sex, AgeLevel level)
    {
        Time.Clock = new HandClock { Now = new(DateTime.Parse(today, System.Globalization.CultureInfo.InvariantCulture)) };
        Assert.Equal(new BirthdayAgeSex(birthday, age, sex), LocalIdentityUtil.GetBirthdayAgeSex(number));
        // GetAge accepts only the 18-digit form and gives -1 for the short one.
        Assert.Equal(number.Length == 18 ? age : -1, IdentityChecker.GetAge(number));
        Assert.Equal(level, IdentityChecker.GetAgeLevel(age));
    }

    [Fact]
    public void WhatCannotBeReadTellsNothing()
    {
        // Besides missing and short input, these hold 30 February in both forms and a letter among
        // the digits.
        foreach (string? number in new[] { null, "", "1101051949", "110105190002300030", "110105850230003", "11010520080520a037" }) Assert.Null(LocalIdentityUtil.GetBirthdayAgeSex(number));
        Assert.Equal((-1, AgeLevel.Unknown), (IdentityChecker.GetAge("none"), IdentityChecker.GetAgeLevel(-1)));
    }
}
