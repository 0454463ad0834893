#pragma once

/// What the player wants of an account.
enum class AccountForm { Connect, Load, ForgotPassword, EnterCode };

void showAccountForm(AccountForm form);
